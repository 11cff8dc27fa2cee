namespace Modules.SnapSystem.Engine;

/// <summary>
/// Finds the ends of strips and remembers them, so that asking for every block of a strip takes no more than one walk.
/// To be used for one operation, while nothing connects or parts.
/// </summary>
public sealed class StripEnds
{
    private readonly Dictionary<(ISnapBlock Block, PhysicalDirection Dir, bool GoesToParent, bool StopsBeforeEnd), SnapPoint?> known = [];
    private readonly List<ISnapBlock> passed = [];

    /// <inheritdoc cref="SnapModelLogic.SnapPointAtEnd"/>
    public SnapPoint? Find(ISnapBlock block, PhysicalDirection dir, bool allowGoToParent, bool allowStoppingBeforeEnd)
    {
        passed.Clear();
        SnapPoint? end;
        while (!known.TryGetValue((block, dir, allowGoToParent, allowStoppingBeforeEnd), out end))
        {
            passed.Add(block);
            end = SnapModelLogic.SnapPointAtSide(block, dir);
            if (end is null || IsEnd(end, allowGoToParent))
                break;
            block = end.ConnectedTo!.SnapBlock;
        }

        for (var i = passed.Count - 1; i >= 0; i--)
        {
            if (end is null && allowStoppingBeforeEnd)
                end = SnapModelLogic.SnapPointAtSide(passed[i], dir);
            known[(passed[i], dir, allowGoToParent, allowStoppingBeforeEnd)] = end;
        }

        return end;
    }

    private static bool IsEnd(SnapPoint point, bool allowGoToParent) =>
        !point.IsConnected || (point.ConnectedTo!.Attributes.Surface == SnapSurface.Inner && !allowGoToParent);
}
