using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;

namespace Programming;

/// <summary>Lets a developer switch between the blocks and the play canvas, or see both.</summary>
public sealed class TogglePlayCanvas : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<TogglePlayCanvas>();

    private ICanvasHandling canvasHandling = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(FeatureManager), typeof(CanvasHandler)];

    public void Initialize(IManagerBundle bundle)
    {
        if (bundle.GetManager<FeatureManager>().ActiveMode == FeatureManager.Mode.Release)
            World.Destroy(Object);
        else
            canvasHandling = bundle.GetManager<CanvasHandler>();
    }

    public void TearDown()
    {
    }

    public void DeveloperTogglePlayCanvas()
    {
        var (shown, other) = canvasHandling.CurrentOpenCanvasTypes.Contains(CanvasType.Play)
            ? (CanvasType.Play, CanvasType.Programming)
            : (CanvasType.Programming, CanvasType.Play);
        SetInTurn(new CanvasVisibilitySettings(false, shown), new CanvasVisibilitySettings(true, other));
    }

    public void ShowAll() => SetInTurn(
        new CanvasVisibilitySettings(true, CanvasType.Programming) { VisibilityDuration = 0 },
        new CanvasVisibilitySettings(true, CanvasType.Play) { VisibilityDuration = 0 });

    private void SetInTurn(CanvasVisibilitySettings first, CanvasVisibilitySettings second) => canvasHandling.SetCanvasVisibility(
        first, (_, _) => canvasHandling.SetCanvasVisibility(second, (type, success) => Logger.Debug($"Done toggling: {type} success: {success}")));
}
