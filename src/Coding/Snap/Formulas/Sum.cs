/*
 * Adds the values of two formulas; the + operator of SnapPointFormula builds it.
 */
namespace Modules.SnapSystem.Formula;

internal sealed class Sum(SnapPointFormula exp1, SnapPointFormula exp2) : BinaryOperatorFormula(exp1, exp2)
{
    public override string ToString() => $"Sum({Exp1}, {Exp2})";

    protected override float Combine(float value1, float value2) => value1 + value2;
}
