using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>A body with a slot for each parameter, one beside the other, and something that stretches to their right.</summary>
public abstract class BackgroundHandlerWithParameters : BlockViewBackgroundHandler
{
    /// <summary>What stands to the left of the parameters.</summary>
    [Authored]
    public Image? LeftImage { get; set; }

    [Authored]
    public Image? RightStretchImage { get; set; }

    /// <summary>By parameter.</summary>
    [Authored]
    public List<InstructionParameterBackgroundHandler> ParameterBackgroundHandlers { get; set; } = [];

    /// <summary>What the slots hang from.</summary>
    [Authored]
    public RectTransform ParameterOrigin { get; set; } = null!;

    public RectTransform? LeftImageRect => LeftImage?.RectTransform;

    public RectTransform? RightStretchRect => RightStretchImage?.RectTransform;

    /// <summary>What the parameters take, with all that is a part of the block's width like them.</summary>
    public virtual float WidthOfParameters => WidthOfSlots;

    /// <summary>Of a slot until its point has been measured.</summary>
    public virtual SnapPointDimension FirstSlotSize => DimensionConsts.HorizontalUnitSize;

    protected bool InPalette { get; private set; }

    /// <summary>That of one slot where there is none, and in the palette, where they aren't measured.</summary>
    protected float WidthOfSlots
    {
        get
        {
            var width = 0f;
            foreach (var slot in ParameterBackgroundHandlers)
                width += slot.BottomSnapPointViewDefinition?.Dimensions.Total ?? 0;
            return width > 0 ? width : DimensionConsts.HorizontalUnitSize.Total;
        }
    }

    protected virtual float FirstSlotStart => DimensionConsts.ParameterBaseOffset;

    /// <summary>How far a slot's picture stands from the middle of the slot.</summary>
    protected virtual float SlotShift => 0;

    public override void Initialize(ISnapBlock snapBlock) => UpdateStretch();

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        AnimatedClone?.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual: false);
        var x = FirstSlotStart;
        foreach (var slot in ParameterBackgroundHandlers)
        {
            var place = slot.BottomSnapPointViewDefinition!;
            if (place.SnapPoint == snapPoint)
                place.Dimensions = dimension;
            slot.UpdatePositionAndSize(x + place.Dimensions.Side1 + SlotShift);
            x += place.Dimensions.Total;
        }

        UpdateStretch();
    }

    /// <summary>Lets everything to the right of the parameters begin where they end.</summary>
    public virtual void UpdateStretch()
    {
        var start = ParameterBackgroundHandlers is [.., var last]
            ? ParameterOrigin.AnchoredPosition.X + last.ParameterRect.AnchoredPosition.X + last.ParameterRect.Width
            : (LeftImageRect?.AnchoredPosition.X + LeftImageRect?.Width) ?? 0;
        RightStretchRect?.SetLeftOffset(start);
    }

    /// <summary>In the palette blocks are smaller, and don't grow.</summary>
    public virtual void SetPaletteSize()
    {
        if (Object.GetComponentInParent<BlockPaletteView>() is not { Definition: { } definition })
            return;

        var iconSizes = new List<SnapPointDimension>();
        if (ParameterBackgroundHandlers is [var only])
        {
            only.UpdatePositionAndSize(FirstSlotSize.Side1 + FirstSlotStart);
            iconSizes.Add(DimensionConsts.HorizontalUnitSize);
        }
        else
        {
            const float half = DimensionConsts.PaletteMultiParamWidth;
            foreach (var slot in ParameterBackgroundHandlers)
            {
                slot.UpdatePositionAndSize((2 * half * iconSizes.Count) + half);
                iconSizes.Add(new SnapPointDimension(half, half, 0));
            }
        }

        var icons = BlockViewFactory.CreateParameterIcons(definition, Transform.Parent!);
        BlockViewFactory.UpdateParameterIcons(icons, iconSizes, definition, palette: true);
    }

    protected override void OnFirstUpdate()
    {
        InPalette = Object.GetComponentInParent<BlockPaletteView>() is not null;
        if (!InPalette)
            return;

        SetPaletteSize();
        UpdateStretch();
    }
}
