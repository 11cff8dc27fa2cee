using System.Numerics;
using Engine.Ui;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>What shows in an empty lane.</summary>
internal static class LanePlaceholder
{
    public static void FillLane(this Image placeholder, float depth, bool isTaken)
    {
        placeholder.RectTransform.SetSizeDeltaWidth(depth - placeholder.RectTransform.OffsetMin.X);
        CanvasUtility.HideOnCanvas(placeholder.Object, isTaken);
    }

    /// <summary>In the palette it is all that there is of the lane.</summary>
    /// <returns>The dimensions of such a lane.</returns>
    public static Vector2 ShowInPalette(this Image placeholder)
    {
        placeholder.Sprite = SpriteRepo.Instance?.GetSpriteFromName("loop_palette_back");
        placeholder.Mode = ImageMode.Sliced;
        placeholder.Material = null;
        placeholder.RectTransform.SetAnchoredYPosition(1);
        return new Vector2(0, DimensionConsts.VerticalUnitSize.Total);
    }
}
