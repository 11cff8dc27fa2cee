/*
 * Computes both operands for the same point and environment, then lets the subclass merge the two
 * numbers.
 */
namespace Modules.SnapSystem.Formula;

internal abstract class BinaryOperatorFormula(SnapPointFormula exp1, SnapPointFormula exp2) : SnapPointFormula
{
    protected SnapPointFormula Exp1 { get; } = exp1;

    protected SnapPointFormula Exp2 { get; } = exp2;

    public sealed override float Evaluate(SnapPoint sp, FormulaEnvironment env) => Combine(Exp1.Evaluate(sp, env), Exp2.Evaluate(sp, env));

    /// <summary>
    /// One dependent operand is enough, even if the other one decides the result.
    /// </summary>
    public sealed override bool DependsOnPeer() => Exp1.DependsOnPeer() || Exp2.DependsOnPeer();

    public sealed override bool DependsOnFellowSnapPoint(SnapPoint fellow) =>
        Exp1.DependsOnFellowSnapPoint(fellow) || Exp2.DependsOnFellowSnapPoint(fellow);

    /// <summary>
    /// Receives operands already evaluated, in the order Exp1, Exp2.
    /// </summary>
    protected abstract float Combine(float value1, float value2);
}
