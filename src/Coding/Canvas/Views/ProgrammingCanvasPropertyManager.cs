using System.Numerics;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>Gives the canvas views of the scene their blocks.</summary>
[Needs(typeof(CanvasScaler))]
public sealed class ProgrammingCanvasPropertyManager : Component, IManager
{
    private static readonly ClassWide<ProgrammingCanvasPropertyManager> Registered = new();

    private CanvasScaler canvasScaler = null!;

    public static ProgrammingCanvasPropertyManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade)];

    /// <summary>Shows what the user edits.</summary>
    public IProgrammingCanvasView MainCanvasView { get; private set; } = null!;

    public IProgrammingCanvasView CompositePreviewCanvasView { get; private set; } = null!;

    public Vector2 CanvasScalerReferenceResolution => canvasScaler.ReferenceResolution;

    public void Initialize(IManagerBundle bundle)
    {
        var main = Transform.Find(ProgrammingScene.CanvasContentName)!.GetComponent<ProgrammingCanvasView>()!;
        main.SnapBlockWorld = SnapSystemFacade.RealSnapBlockWorld;
        MainCanvasView = main;

        var preview = World.FindComponent<CompositePreviewCanvasView>(withInactive: true)!;
        preview.SnapBlockWorld = SnapSystemFacade.CreateSimpleSnapBlockWorld();
        CompositePreviewCanvasView = preview;

        canvasScaler = GetComponent<CanvasScaler>()!;
        Registered.Value = this;
    }

    public void TearDown()
    {
    }
}
