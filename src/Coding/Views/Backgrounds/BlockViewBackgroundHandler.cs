using Modules.SnapSystem;

namespace Programming;

/// <summary>What a block is drawn on: images that are painted in its colours and stretched to its size.</summary>
public abstract partial class BlockViewBackgroundHandler : UiComponent
{
    protected BlockView? BlockView { get; private set; }

    /// <summary>Stands in for this one while the block grows to its size, and is kept as large.</summary>
    protected BlockViewBackgroundHandler? AnimatedClone { get; private set; }

    /// <summary>Those that show a colour which a running program chooses, if there are any.</summary>
    [Authored]
    public List<Image>? AllSignalImages { get; set; }

    /// <summary>All that the block's body is made of; the first is the main one.</summary>
    [Authored]
    public List<Image> AllBackgroundImages { get; set; } = [];

    public void SetBlockView(BlockView blockView)
    {
        BlockView = blockView;
        Initialize(blockView.SnapBlockView!.SnapBlock!);
    }

    /// <param name="clone">None once it isn't needed any more.</param>
    public void SetClone(BlockViewBackgroundHandler? clone)
    {
        AnimatedClone = clone;
        clone?.Enabled = false;
    }

    public virtual void Initialize(ISnapBlock snapBlock)
    {
    }

    /// <summary>Places and stretches the images for new dimensions of one of the block's points.</summary>
    /// <inheritdoc cref="ISnapBlockContentView.UpdateSizeForSnapPoint"/>
    public virtual void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
    }

    /// <summary>What it takes of a strip's height.</summary>
    public virtual float GetHeightWithoutKnob() => 0;

    public void ApplyColorSet(BlockCategoryColorLibrary.ColorSet colorSet)
    {
        foreach (var handler in Object.GetComponentsInChildren<BackgroundMaterialHandler>(withInactive: true))
            handler.UpdateMaterial(colorSet);
    }

    protected override void OnCreated() => RememberColors();

    protected override void OnDestroyed()
    {
        RemoveGhost(cleanup: true);
        StopFade();
    }
}
