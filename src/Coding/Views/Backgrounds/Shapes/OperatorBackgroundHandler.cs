using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a value that is made of two others, which hang from its arms.</summary>
internal sealed class OperatorBackgroundHandler : BlockViewBackgroundHandler
{
    [Authored]
    public OperatorInputPosition OperatorInput { get; set; } = null!;

    [Authored]
    public OperatorOutputPosition OperatorOutput { get; set; } = null!;

    public void UpdateForInputDimensions(SnapPointDimension leftDims, SnapPointDimension rightDims)
    {
        OperatorInput.SetInputCenters(leftDims, rightDims);
        OperatorOutput.UpdatePosition(leftDims, rightDims);
    }

    public override float GetHeightWithoutKnob() => ((RectTransform)Transform.Parent!).Height;
}
