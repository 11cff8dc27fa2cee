namespace Modules.SnapSystem.Formula;

/// <summary>A number of the point at the other end of the connection; 0 without one.</summary>
internal sealed class Peer(SnapPointDimensionComponent component) : SnapPointFormula
{
    public override float Evaluate(SnapPoint sp, FormulaEnvironment env) =>
        env.GetPeerOf(sp) is { } peer ? env.GetValueOf(peer, component) : 0;

    public override bool DependsOnPeer() => true;

    public override bool DependsOnFellowSnapPoint(SnapPoint fellow) => false;
}
