/*
 * Bundles one formula for each of a snap point's three numbers, so that they are evaluated
 * together into one SnapPointDimension. A single formula that depends on the peer or on a fellow
 * point makes the whole bundle dependent.
 */
using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem;

public readonly record struct SnapPointDimensionFormula(SnapPointFormula Side1, SnapPointFormula Side2, SnapPointFormula Depth)
{
    public SnapPointFormula Component(SnapPointDimensionComponent component) => component switch
    {
        SnapPointDimensionComponent.Side1 => Side1,
        SnapPointDimensionComponent.Side2 => Side2,
        SnapPointDimensionComponent.Depth => Depth,
        _ => throw new ArgumentException(component.ToString()),
    };

    /// <summary>
    /// The result counts as valid even when all three numbers are 0; only a default
    /// SnapPointDimension is invalid.
    /// </summary>
    public SnapPointDimension Evaluate(SnapPoint sp, FormulaEnvironment env) =>
        new(Side1.Evaluate(sp, env), Side2.Evaluate(sp, env), Depth.Evaluate(sp, env));

    public bool DependsOnPeer() => Side1.DependsOnPeer() || Side2.DependsOnPeer() || Depth.DependsOnPeer();

    public bool DependsOnFellowSnapPoint(SnapPoint fellow) =>
        Side1.DependsOnFellowSnapPoint(fellow) || Side2.DependsOnFellowSnapPoint(fellow) || Depth.DependsOnFellowSnapPoint(fellow);
}
