using Modules.SnapSystem;

namespace Programming.Persistence;

/// <summary>
/// Which of the strips and loose values on a canvas lies on top. The records keep them by age, which decides what a program
/// begins with, and they are drawn in that order. So those that were raised since are listed by their numbers in it, the
/// topmost last.
/// </summary>
internal static class DrawOrder
{
    /// <returns>None when nothing has been raised.</returns>
    public static List<int>? Of(IReadableCanvasView view)
    {
        IBlock[] blocks = [.. view.GetSequences(), .. view.GetExpressionRoots()];
        var order = Enumerable.Range(0, blocks.Length).OrderBy(number => blocks[number].View!.RootGameObject.Transform.SiblingIndex).ToList();
        var unraised = order.Zip(order.Skip(1)).TakeWhile(pair => pair.First < pair.Second).Count() + 1;
        return unraised < order.Count ? order[unraised..] : null;
    }

    /// <summary>Numbers that fit nothing, or come again, are passed over.</summary>
    public static void Restore(IReadOnlyList<IBlock?> blocks, PViewState view)
    {
        foreach (var number in view.raised?.Distinct() ?? [])
        {
            if (blocks.ElementAtOrDefault(number) is { View.SnapBlockWorld: SimpleSnapBlockWorld world } block)
                world.RaiseStrip(block);
        }
    }
}
