using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem.Engine;

/// <summary>Joins and parts blocks, and keeps their dimensions true. Nothing here knows of pointers.</summary>
public static partial class SnapModelLogic
{
    /// <summary>The block's outer point that faces there, if there is exactly one.</summary>
    public static SnapPoint? SnapPointAtSide(ISnapBlock block, PhysicalDirection dir)
    {
        SnapPoint? found = null;
        foreach (var point in block.SnapPoints)
        {
            if (point.Attributes.Surface != SnapSurface.Outer || point.Attributes.PhysicalDirection != dir)
                continue;
            if (found is not null)
                return null;
            found = point;
        }

        return found;
    }

    /// <summary>Walks along the strip to the last point that faces there.</summary>
    /// <param name="allowGoToParent">Whether the walk goes on outside the lane that the strip fills.</param>
    /// <param name="allowStoppingBeforeEnd">Whether it may end before a block that has no single point there.</param>
    public static SnapPoint? SnapPointAtEnd(ISnapBlock block, PhysicalDirection dir, bool allowGoToParent, bool allowStoppingBeforeEnd) =>
        new StripEnds().Find(block, dir, allowGoToParent, allowStoppingBeforeEnd);

    /// <summary>Earlier partners aren't told: see <see cref="DisconnectSet"/>.</summary>
    public static void Connect(SnapPoint firstSnapPoint, SnapPoint secondSnapPoint)
    {
        firstSnapPoint.ConnectedTo = secondSnapPoint;
        secondSnapPoint.ConnectedTo = firstSnapPoint;

        var env = new NormalFormulaEnvironment();
        PropagateDimensionChanges(firstSnapPoint, env);
        PropagateDimensionChanges(secondSnapPoint, env);
    }

    /// <summary>Makes two inner points the ends of a new, empty lane.</summary>
    public static void ConnectInnerPair(SnapPoint innerA, SnapPoint innerB)
    {
        if (innerA.SnapBlock != innerB.SnapBlock)
            throw new ArgumentException($"{innerA} and {innerB} belong to different blocks: a lane needs two points of one.");
        if (innerA.Attributes.Surface != SnapSurface.Inner || innerB.Attributes.Surface != SnapSurface.Inner)
            throw new ArgumentException($"{innerA} and {innerB} must both be inner points to bound a lane.");
        if (!innerA.Matches(innerB, out var connectAction, allowInnerInner: true))
            throw new ArgumentException($"{innerA} and {innerB} don't match: a lane needs a knob and a socket that face each other.");

        innerA.InnerPeer = innerB;
        innerB.InnerPeer = innerA;
        new SnapCandidate(new SnapCandidate.SnapPair(innerA, innerB, connectAction)).Apply();
    }

    /// <summary>Parts the points from other blocks. Lanes that lose an end close behind what is left in them.</summary>
    public static void DisconnectSet(IEnumerable<SnapPoint> snapPoints)
    {
        var changed = new List<SnapPoint>();
        foreach (var point in snapPoints)
        {
            if (!point.IsConnected)
                continue;

            var partner = point.ConnectedTo!;
            point.ConnectedTo = partner.ConnectedTo = null;
            changed.Add(point);
            changed.Add(partner);
        }

        foreach (var inner in changed.FindAll(point => point.Attributes.Surface == SnapSurface.Inner))
        {
            if (inner.ConnectedTo is null)
                Connect(inner, FindProperConnectionForInnerPoint(inner));
        }

        foreach (var point in changed)
        {
            PropagateDimensionChanges(point, new NormalFormulaEnvironment());
            point.Behaviour.OnDisconnect();
        }
    }

    /// <summary>Carries a change of the point's dimensions on to all that depend on it. Blocks without a view end it.</summary>
    public static void PropagateDimensionChanges(SnapPoint sp, WriteableFormulaEnvironment env)
    {
        var pending = new Stack<SnapPoint>([sp]);
        while (pending.TryPop(out var point))
        {
            if (point.SnapBlock.View is null || !PropagateDimensionChangeStep(point, env))
                continue;

            foreach (var fellow in point.SnapBlock.SnapPoints)
            {
                if (fellow != point && PropagateDimensionChangeStep(fellow, env) && fellow.ConnectedTo is { } partner)
                    pending.Push(partner);
            }
        }
    }

    /// <returns>Whether the point's dimensions have changed.</returns>
    public static bool PropagateDimensionChangeStep(SnapPoint sp, WriteableFormulaEnvironment env)
    {
        var dims = env.Evaluate(sp);
        if (dims == sp.CurrentDimensions)
            return false;

        env.RememberSnapPointDimensions(sp, dims);
        return true;
    }

    /// <summary>Lets the block's view lay itself out for the point's dimensions, which aren't remembered.</summary>
    public static void AdjustSize(SnapPoint sp, FormulaEnvironment env, bool onlyVisual)
    {
        var block = sp.SnapBlock;
        if (block.View is not { } view)
            return;

        var connected = env.GetPeerOf(sp) is { } peer && peer.SnapBlock != block;
        view.UpdateSizeForSnapPoint(sp, env.Evaluate(sp), connected, onlyVisual);
        view.SnapBlockWorld?.Observer?.OnBlockResized(block);
    }

    /// <summary>The free end of what is left in the lane, or the lane's other end when it is empty.</summary>
    private static SnapPoint FindProperConnectionForInnerPoint(SnapPoint inner)
    {
        var otherEnd = inner.InnerPeer!;
        return otherEnd.IsConnected
            ? SnapPointAtEnd(otherEnd.ConnectedTo!.SnapBlock, otherEnd.Attributes.PhysicalDirection, false, false)!
            : otherEnd;
    }
}
