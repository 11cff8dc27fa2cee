using Modules.Common.Extensions;

namespace Programming;

/// <summary>The right end of a switch's lane. Where the lane is the shorter one, it reaches out to the left.</summary>
internal sealed class InnerLane : UiComponent
{
    [Authored]
    public RectTransform SimpleForm { get; set; } = null!;

    [Authored]
    public RectTransform ExtendedForm { get; set; } = null!;

    public float RightWidth => SimpleForm.Width;

    public void SetLeftWidth(float leftWidth)
    {
        RectTransform.SetSizeDeltaWidth(RightWidth + leftWidth);
        CanvasUtility.HideOnCanvas(SimpleForm.Object, leftWidth > float.Epsilon);
        CanvasUtility.HideOnCanvas(ExtendedForm.Object, leftWidth <= float.Epsilon);
    }
}
