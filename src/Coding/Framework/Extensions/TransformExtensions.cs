/*
 * Changes a single coordinate of an element's position, offset or size. Each method reads the
 * whole vector, replaces one component in a copy and assigns the copy back, so the other
 * components are written again with the values just read. Right and top insets are negated on the
 * way in, left and bottom ones are not.
 */
namespace Modules.Common.Extensions;

/// <summary>Set one coordinate and leave the others.</summary>
public static class TransformExtensions
{
    public static void SetZPosition(this Transform transform, float zPosition) =>
        transform.LocalPosition = transform.LocalPosition with { Z = zPosition };

    /// <summary>
    /// Goes through AnchoredPosition3D because the two-dimensional AnchoredPosition has no Z;
    /// SetZPosition writes LocalPosition instead.
    /// </summary>
    public static void SetAnchoredZPosition(this RectTransform transform, float zPosition) =>
        transform.AnchoredPosition3D = transform.AnchoredPosition3D with { Z = zPosition };

    public static void SetAnchoredXPosition(this RectTransform transform, float xPosition) =>
        transform.AnchoredPosition = transform.AnchoredPosition with { X = xPosition };

    public static void SetAnchoredYPosition(this RectTransform transform, float yPosition) =>
        transform.AnchoredPosition = transform.AnchoredPosition with { Y = yPosition };

    /// <summary>
    /// Taken as given, since OffsetMin grows inwards. OffsetMax grows outwards, so an inset of 10
    /// is stored as 10 here but as -10 by SetRightOffset.
    /// </summary>
    public static void SetLeftOffset(this RectTransform transform, float x) => transform.OffsetMin = transform.OffsetMin with { X = x };

    /// <param name="x">The inset, counted inwards.</param>
    public static void SetRightOffset(this RectTransform transform, float x) => transform.OffsetMax = transform.OffsetMax with { X = -x };

    /// <param name="y">The inset, counted inwards.</param>
    public static void SetTopOffset(this RectTransform transform, float y) => transform.OffsetMax = transform.OffsetMax with { Y = -y };

    public static void SetBottomOffset(this RectTransform transform, float y) => transform.OffsetMin = transform.OffsetMin with { Y = y };

    public static void SetSizeDeltaWidth(this RectTransform transform, float w) => transform.SizeDelta = transform.SizeDelta with { X = w };

    /// <summary>
    /// Here w is the height and goes into Y. CalculateHeight uses this to size a grid to its rows.
    /// </summary>
    public static void SetSizeDeltaHeight(this RectTransform transform, float w) => transform.SizeDelta = transform.SizeDelta with { Y = w };
}
