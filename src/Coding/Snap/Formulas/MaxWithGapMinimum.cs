using Modules.Common.Extensions;

namespace Modules.SnapSystem.Formula;

/// <summary>
/// The larger value, widened by the threshold when the two differ by less than that, so that two lanes end at one place
/// or clearly apart.
/// </summary>
internal sealed class MaxWithGapMinimum(SnapPointFormula exp1, SnapPointFormula exp2, float threshold) : BinaryOperatorFormula(exp1, exp2)
{
    public static float Compute(float v1, float v2, float threshold)
    {
        var larger = MathF.Max(v1, v2);
        return !v1.Approximately(v2) && MathF.Abs(v1 - v2) < threshold ? larger + threshold : larger;
    }

    protected override float Combine(float value1, float value2) => Compute(value1, value2, threshold);
}
