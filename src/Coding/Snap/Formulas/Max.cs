/*
 * Yields the larger operand, so a constant 75 keeps a peer's 60 from shrinking the result.
 */
namespace Modules.SnapSystem.Formula;

internal sealed class Max(SnapPointFormula exp1, SnapPointFormula exp2) : BinaryOperatorFormula(exp1, exp2)
{
    public override string ToString() => $"Max({Exp1}, {Exp2})";

    protected override float Combine(float value1, float value2) => MathF.Max(value1, value2);
}
