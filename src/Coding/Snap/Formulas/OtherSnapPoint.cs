namespace Modules.SnapSystem.Formula;

/// <summary>A number of another snap point of the same block.</summary>
public sealed class OtherSnapPoint(SnapPoint otherSp, SnapPointDimensionComponent component) : SnapPointFormula
{
    public override float Evaluate(SnapPoint sp, FormulaEnvironment env) => env.GetValueOf(otherSp, component);

    public override bool DependsOnPeer() => false;

    public override bool DependsOnFellowSnapPoint(SnapPoint fellow) => fellow == otherSp;
}
