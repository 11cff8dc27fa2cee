using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The frame around the screen while a composite block's canvas is open: one has stepped into the drop zone.</summary>
public sealed class CompositeBlockFakeDropZoneBorder : Component, IManager
{
    private static readonly ClassWide<CompositeBlockFakeDropZoneBorder?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static CompositeBlockFakeDropZoneBorder? Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    [Authored]
    public Image BorderImage { get; set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        ProjectLifespan.RegisterCanvasOnLifespanChanged(OnCanvasChanged);
    }

    public void TearDown() => ProjectLifespan.UnregisterCanvasOnLifespanChanged(OnCanvasChanged);

    public void SetVisibility(bool visible) => BorderImage.Enabled = visible;

    /// <summary>The host may lead out of a composite too, with no transition.</summary>
    private void OnCanvasChanged(CanvasLifespan? left, CanvasLifespan? opened)
    {
        if (opened is not { IsMainProgram: false })
            SetVisibility(false);
    }
}
