/*
 * Sorts two objects by lifting the deeper one to the other's depth, then climbing with both until
 * they are siblings or roots, whose positions decide.
 */
namespace Engine.Objects;

/// <summary>The order in which a walk through all loaded scenes meets objects: parents before what lies below them.</summary>
internal static class TreeOrder
{
    public static int Compare(EngineObject one, EngineObject other)
    {
        if (one == other)
            return 0;

        var (left, right) = (one.Transform, other.Transform);
        var (leftDepth, rightDepth) = (DepthOf(left), DepthOf(right));
        for (var i = leftDepth; i > rightDepth; i--)
            left = left.Parent!;
        for (var i = rightDepth; i > leftDepth; i--)
            right = right.Parent!;
        // They meet only if one object lies below the other; the ancestor goes first, so depths 1
        // and 3 give -1.
        if (left == right)
            return leftDepth.CompareTo(rightDepth);

        // Equal depths let both sides run out of parents together, so two roots end the loop with
        // null on each side.
        while (left.Parent != right.Parent)
            (left, right) = (left.Parent!, right.Parent!);
        var order = SceneOrderOf(left).CompareTo(SceneOrderOf(right));
        return order != 0 ? order : left.SiblingIndex.CompareTo(right.SiblingIndex);
    }

    private static int DepthOf(Transform place)
    {
        var depth = 0;
        for (var above = place.Parent; above != null; above = above.Parent)
            depth++;
        return depth;
    }

    private static int SceneOrderOf(Transform top) => top.RootScene is { } scene ? top.World.Scenes.OrderOf(scene) : 0;
}
