using Modules.SnapSystem.Engine;

namespace Modules.SnapSystem.Formula;

/// <summary>
/// Things as they would be with a snap candidate applied. It never touches the dimensions that points remember, and
/// keeps what it has computed itself: use it for one operation only, while nothing connects or parts.
/// </summary>
internal sealed class HypotheticalFormulaEnvironment : FormulaEnvironment
{
    private readonly Dictionary<SnapPoint, SnapPoint> snapHypothesis = [];
    private readonly Dictionary<SnapPoint, SnapPointDimension> computed = [];

    public HypotheticalFormulaEnvironment(SnapCandidate candidate)
    {
        foreach (var pair in candidate.AllPairs)
        {
            snapHypothesis[pair.Dragged] = pair.Placed;
            snapHypothesis[pair.Placed] = pair.Dragged;
        }
    }

    public override SnapPoint? GetPeerOf(SnapPoint sp) => snapHypothesis.GetValueOrDefault(sp) ?? sp.ConnectedTo;

    public override float GetValueOf(SnapPoint sp, SnapPointDimensionComponent component)
    {
        if (!computed.TryGetValue(sp, out var dims))
            computed[sp] = dims = Evaluate(sp);
        return dims.Component(component);
    }
}
