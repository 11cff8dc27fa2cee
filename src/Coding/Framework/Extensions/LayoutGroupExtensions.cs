using System.Collections;

namespace Modules.Common.Extensions;

internal static class LayoutGroupExtensions
{
    /// <summary>
    /// Makes the content of a list as long as its rows, by their minimum sizes, and lets it spring only when there is
    /// something to scroll.
    /// </summary>
    public static void UpdateScrollRectUI(this ScrollView scrollRect)
    {
        var content = scrollRect.Content!;
        var axis = scrollRect.IsHorizontal ? Axis.Horizontal : Axis.Vertical;
        var position = content.AnchoredPosition;

        var length = LengthOfRows(content, axis);
        content.SizeDelta = axis == Axis.Horizontal ? content.SizeDelta with { X = length } : content.SizeDelta with { Y = length };
        var isLonger = axis == Axis.Horizontal ? content.Width > scrollRect.RectTransform.Width : length > scrollRect.RectTransform.SizeDelta.Y;
        scrollRect.Movement = isLonger ? ScrollMovement.Elastic : ScrollMovement.Clamped;

        content.AnchoredPosition = position;
    }

    /// <summary>Makes a grid as high as its cells, at the end of this frame, and then switches it off; the cells stay.</summary>
    public static void FitHeightToContent(this GridLayout grid)
    {
        grid.Enabled = true;
        grid.StartRoutine(CalculateHeight(grid));
    }

    public static IEnumerator CalculateHeight(GridLayout grid)
    {
        const float roundingError = 0.001f;
        yield return Pause.EndOfFrame;

        var room = grid.RectTransform.Width - grid.Padding.Left - grid.Padding.Right;
        var columns = Math.Max(1, (int)MathF.Floor((grid.Spacing.X + room + roundingError) / (grid.CellSize.X + grid.Spacing.X)));
        var rows = (grid.Transform.Children.Count + columns - 1) / columns;
        var height = ((grid.CellSize.Y + grid.Spacing.Y) * rows) + grid.Padding.Top + grid.Padding.Bottom - grid.Spacing.Y;
        grid.RectTransform.SetSizeDeltaHeight(height);
        grid.Enabled = false;
    }

    private static float LengthOfRows(RectTransform content, Axis axis)
    {
        var group = content.Object.GetComponent<LinearLayout>()!;
        var elements = content.Object.GetComponentsInChildren<LayoutElement>();
        var margins = axis == Axis.Horizontal ? group.Padding.Left + group.Padding.Right : group.Padding.Top + group.Padding.Bottom;
        return elements.Where(element => element.Enabled).Sum(element => (axis == Axis.Horizontal ? element.MinWidth : element.MinHeight) ?? 0)
            + (group.Spacing * elements.Count)
            + margins;
    }
}
