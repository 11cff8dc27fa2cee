using System.Numerics;
using Halix;
using Modules.Common.Extensions;
using Modules.SnapSystem;
using Programming;

namespace Tutorial;

/// <summary>The geometry of the pointing hand. Screen points are pixels from the lower left, view points shares of the screen.</summary>
public static class TutorialHandUtility
{
    /// <summary>What an entry of the palette is wider than its block.</summary>
    public const float BlockPaletteViewPadding = PaletteUtil.PaletteBlockSpacing;

    /// <summary>From a block's snap point to where it is surely held: every shape has a body there.</summary>
    private const float GripDepth = 50;

    /// <summary>
    /// Where a new block is first dropped on a usual screen, in the order in which the places are tried. Below the first there
    /// is room for a choice with its question; each is clear of the buttons above and the palette below.
    /// </summary>
    private static readonly Vector2[] FirstPlaces =
    [
        new(0.5f, 0.5f), new(0.5f, 0.74f), new(0.5f, 0.42f), new(0.5f, 0.335f),
        new(0.2f, 0.5f), new(0.2f, 0.74f), new(0.8f, 0.5f), new(0.8f, 0.74f),
    ];

    /// <summary>In the panel's units, from its lower left.</summary>
    public static Vector2 GetBlockScreenSpacePosition(RectTransform panel, Vector2 screenPoint) => GetTargetViewSpacePosition(panel, screenPoint / panel.World.Screen.Size);

    /// <inheritdoc cref="GetBlockScreenSpacePosition"/>
    public static Vector2 GetTargetViewSpacePosition(RectTransform panel, Vector2 viewPoint) => viewPoint * panel.Size;

    /// <summary>Through whichever camera shows the element.</summary>
    public static Vector2 GetScreenPoint(Transform element, Vector2 localPoint)
    {
        var point = element.PointToWorld(new Vector3(localPoint, 0));
        return (CameraOf(element)?.WorldToScreen(point) ?? point).AsVector2();
    }

    /// <inheritdoc cref="GetScreenPoint"/>
    public static Rect GetScreenRect(RectTransform element) => CameraOf(element) is { } camera ? element.GetScreenSpaceRect(camera) : element.GetWorldSpaceRect();

    public static bool IsLoopBlock(RectTransform element) => element.Object.GetComponentInChildren<InnerView>() is not null;

    /// <summary>Where another block is snapped to it: behind it for <see cref="TutorialHand.WholeBlock"/>, else into its first lane.</summary>
    public static SnapPoint? GetSnapPoint(IBlock block, int snapPoint) =>
        block.GetSnapPointByName(snapPoint == TutorialHand.WholeBlock ? BlockModelFactory.FlowOutSnapPointName : BlockModelFactory.GetInnerStartSnapPointName(0));

    /// <summary>Where a block on the canvas is tapped and held.</summary>
    public static HandSpot GetGrip(IBlock block)
    {
        if (block.GetSnapPointByName(BlockModelFactory.FlowInSnapPointName)?.AttachPoint is { } left)
            return HandSpot.On(left, GetBlockSnapPointOffset());

        return GetSnapPoint(block, TutorialHand.WholeBlock)?.AttachPoint is { } right
            ? HandSpot.On(right, -DimensionConsts.UnitSize)
            : HandSpot.On((RectTransform)block.View!.RootGameObject.Transform);
    }

    /// <summary>From the left snap point of a block on the canvas to its <see cref="GetGrip"/>, in the block's units. Snap points lie at the upper edge.</summary>
    public static Vector2 GetBlockSnapPointOffset() => new(GripDepth, -DimensionConsts.UnitSize.Y);

    /// <summary>A view point for a new strip: one whose whole row is free if there is one, else one with room for the block. Values hang below their blocks.</summary>
    /// <param name="size">In pixels.</param>
    public static Vector2 FindFreePlace(Vector2 screen, Vector2 size)
    {
        var values = size.Y * DimensionConsts.DataBlockHeight / (2 * DimensionConsts.UnitSize.Y);
        List<Rect> taken = [.. TutorialUtility.BlocksOnCanvas.Select(WithValues)];

        // A narrow window shows more above and below, which would be out of sight once the window is wide.
        var tallness = CameraManager.TallnessOf(screen.X / screen.Y);
        var places = Array.ConvertAll(FirstPlaces, place => place with { Y = 0.5f + ((place.Y - 0.5f) / tallness) });
        return FirstFree(size with { X = screen.X }) ?? FirstFree(size) ?? places[0];

        Vector2? FirstFree(Vector2 room) =>
            Array.FindIndex(places, place => !taken.Exists(new Rect((place * screen) - (size / 2), room).Overlaps)) is >= 0 and var index ? places[index] : null;

        Rect WithValues(IBlock block)
        {
            var body = GetScreenRect((RectTransform)block.View!.RootGameObject.Transform);
            return block.Parameters.Count == 0 ? body : Rect.FromMinMax(body.Min - new Vector2(0, values), body.Max);
        }
    }

    private static Camera? CameraOf(Transform element) => element.Object.GetComponentInParent<Canvas>()?.EventCamera;
}
