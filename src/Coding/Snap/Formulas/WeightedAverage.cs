/*
 * Blends the values of two formulas linearly by a fixed weight.
 */
using System.Globalization;

namespace Modules.SnapSystem.Formula;

/// <param name="anchor">0 gives the first value, 1 the second.</param>
internal sealed class WeightedAverage(SnapPointFormula exp1, SnapPointFormula exp2, float anchor) : BinaryOperatorFormula(exp1, exp2)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"WAvg({anchor}; {Exp1}, {Exp2})");

    /// <summary>
    /// With anchor 0.25, the values 10 and 20 give 10 * 0.75 + 20 * 0.25 = 12.5.
    /// </summary>
    protected override float Combine(float value1, float value2) => value1 * (1 - anchor) + value2 * anchor;
}
