/*
 * Turns the dimensions of an operator's inputs into positions of its sockets and widths of the
 * pieces between them. SetInputCenters stores the total widths, places both sockets and then calls
 * UpdateStretchRects, which reads the sockets' edges and so has to run after them.
 */
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Places an operator's two sockets, and stretches its arms between them.</summary>
internal sealed class OperatorInputPosition : UiComponent
{
    private float leftInputWidth;
    private float rightInputWidth;

    [Authored]
    public RectTransform LeftInputRect { get; set; } = null!;

    [Authored]
    public RectTransform RightInputRect { get; set; } = null!;

    [Authored]
    public RectTransform MiddleRect { get; set; } = null!;

    [Authored]
    public RectTransform LeftMiddleStretchRect { get; set; } = null!;

    [Authored]
    public RectTransform RightMiddleStretchRect { get; set; } = null!;

    [Authored]
    public RectTransform LeftEndRect { get; set; } = null!;

    [Authored]
    public RectTransform RightEndRect { get; set; } = null!;

    public void SetInputCenters(SnapPointDimension left, SnapPointDimension right)
    {
        (leftInputWidth, rightInputWidth) = (left.Total, right.Total);
        // A socket 30 wide with its centre 50 from the edge goes to 50 - 15 = 35 on the left; the
        // same on the right gives -35.
        SetInputCenterXPosition(LeftInputRect, left.Side1, 1);
        SetInputCenterXPosition(RightInputRect, right.Side2, -1);
        UpdateStretchRects();
    }

    /// <summary>
    /// Works with the widths of the last SetInputCenters, which are zero before the first.
    /// </summary>
    public void UpdateStretchRects()
    {
        var middle = MiddleRect.OffsetMin.X;
        var (leftEnd, rightStart) = (LeftInputRect.OffsetMax.X, RightInputRect.OffsetMin.X);
        LeftMiddleStretchRect.SetAnchoredXPosition(leftEnd);
        // With the middle's offset at 0, an input 100 wide and a socket that ends at 65, the arm
        // is 35 wide.
        LeftMiddleStretchRect.SetSizeDeltaWidth(middle + leftInputWidth - leftEnd);
        RightMiddleStretchRect.SetAnchoredXPosition(rightStart);
        // The right socket's start is negative, counted from the right edge, and is therefore
        // added: 100 + (-65) = 35.
        RightMiddleStretchRect.SetSizeDeltaWidth(middle + rightInputWidth + rightStart);
        LeftEndRect.SetSizeDeltaWidth(LeftInputRect.OffsetMin.X - LeftEndRect.OffsetMin.X);
        RightEndRect.SetSizeDeltaWidth(RightEndRect.OffsetMax.X - RightInputRect.OffsetMax.X);
    }

    /// <param name="centerX">From the edge of the operator that the socket is nearer to.</param>
    /// <param name="alignment">1 when that is the left edge, −1 when it is the right one.</param>
    public static void SetInputCenterXPosition(RectTransform inputRect, float centerX, int alignment) =>
        inputRect.SetAnchoredXPosition((centerX - (inputRect.Width / 2)) * alignment);
}
