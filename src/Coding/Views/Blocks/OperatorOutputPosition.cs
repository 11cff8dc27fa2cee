using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Places an operator's middle, which bears its icon and plugs into a parameter.</summary>
internal sealed class OperatorOutputPosition : UiComponent
{
    [Authored]
    public RectTransform OutputRect { get; set; } = null!;

    [Authored]
    public Image OutputImage { get; set; } = null!;

    /// <param name="rightDims">Doesn't bear on it: the operator grows to the right.</param>
    public void UpdatePosition(SnapPointDimension leftDims, SnapPointDimension rightDims) => OutputRect.SetAnchoredXPosition(leftDims.Total);
}
