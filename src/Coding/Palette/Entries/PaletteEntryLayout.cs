/*
 * Fits body, icon and marker into an entry, with offsets that depend on the block's shape. The
 * slot's height is read from the view's rectangle, so the view must have its size before PlaceBody
 * and PlaceIcon are called. PlaceMarker adds its offset to the position the template gave, and
 * therefore belongs to a fresh marker, once.
 */
using System.Numerics;
using Cardboard;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Where the parts of a block stand in its slot of the palette, by its shape.</summary>
internal static class PaletteEntryLayout
{
    public const string ContainerName = "Container";

    public static void PlaceBody(BlockPaletteView view, BlockViewBackgroundHandler body, BlockShape shape)
    {
        // The child of this name comes from PaletteEntryTemplate.Build; without it the next uses
        // fail.
        var container = (RectTransform)view.Transform.Find(ContainerName)!;
        if (body is CommentBlockBackgroundHandler note)
            Blank(note);
        body.Transform.SetParent(container, keepWorldPlacement: false);
        body.Stretch().Behind();

        // The body is stretched over the container, so it is measured at the slot's height, and
        // the container then takes the measured one. Without this first step it would be measured
        // at the template's height of 0.
        container.SetSizeDeltaHeight(view.RectTransform.Height);
        container.SetSizeDeltaHeight(body.GetHeightWithoutKnob());
        if (shape is BlockShape.Loop or BlockShape.LoopForever)
            container.SetAnchoredYPosition(DimensionConsts.EnclosingTopHeight);
        else if (shape == BlockShape.Switch)
            container.SetAnchoredYPosition(container.Height - view.RectTransform.Height);
    }

    public static void PlaceIcon(BlockPaletteView view, IBlockDefinition definition)
    {
        // The default anchors the icon at the middle and uses the place as it is. Loops and
        // switches are anchored at a side, so X becomes a distance from that side, negative from
        // the right one.
        var (place, fromEdge) = (BlockFactoryUtility.GetIconPosition(definition), DimensionConsts.UnitSize.X);
        var icon = view.IconImage.RectTransform;
        view.ShowIcon(definition.PaletteIcon);
        icon.SizeDelta = BlockFactoryUtility.GetIconSize(definition);
        (icon.AnchorMin, icon.AnchoredPosition) = definition.Shape switch
        {
            BlockShape.Loop => (new Vector2(0, 0.5f), place with { X = fromEdge }),
            BlockShape.LoopForever => (new Vector2(1, 0.5f), place with { X = -fromEdge }),
            BlockShape.Switch => (new Vector2(0, 1), place with { X = fromEdge }),
            BlockShape.Context => (new Vector2(0, 0.5f), new Vector2(77, 17)),
            _ => (new Vector2(0.5f), place),
        };
        // With equal anchors the size set above is the icon's real size, whatever the slot's.
        icon.AnchorMax = icon.AnchorMin;

        if (definition.Shape == BlockShape.Comment)
            view.IconImage.Color = Paints.Ink;
        else if (definition.Shape is not (BlockShape.BinaryInput or BlockShape.Switch) && BlockViewFactory.HasParameterSigns(definition))
            BlockFactoryUtility.RaiseIcon(icon, view.RectTransform.Height);
    }

    public static void PlaceMarker(Image marker, BlockShape shape)
    {
        var isStart = shape == BlockShape.Start;
        marker.Sprite = BodyParts.Sprite(isStart ? "modelBlockLTriggerIndicator" : "modelBlockIndicator");
        if (isStart)
            marker.RectTransform.SizeDelta = new Vector2(66, 36);
        marker.RectTransform.AnchoredPosition += shape switch
        {
            BlockShape.Regular or BlockShape.End => new Vector2(1, -1),
            BlockShape.Start => new Vector2(20.5f, 2),
            BlockShape.RegularData => new Vector2(1, 2),
            BlockShape.Context => new Vector2(-1, -19),
            _ => Vector2.Zero,
        };
    }

    /// <summary>On the canvas a note is as large as its text; here it has none.</summary>
    private static void Blank(CommentBlockBackgroundHandler note)
    {
        note.Text.Inactive();
        // Active layout controllers could size the note again and undo the stretching in
        // PlaceBody.
        note.Object.GetComponents<LayoutController>().ForEach(layout => layout.Enabled = false);
    }
}
