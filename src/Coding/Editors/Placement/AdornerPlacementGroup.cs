/*
 * Gathers the strategies that share a side and an IncludeBlock flag, across container sizes, and
 * judges them by their worst case: the union of their bounds and the longest off-screen delta.
 * AdornerPlacementHelper chooses a group, then takes from it the strategy for the current size.
 */
using System.Numerics;

namespace Programming;

/// <summary>One way to place the editors, for every size that their container may come to have.</summary>
internal sealed class AdornerPlacementGroup
{
    private readonly List<AdornerPlacementStrategy> strategies;

    private AdornerPlacementGroup(IEnumerable<AdornerPlacementStrategy> strategies) => this.strategies = [.. strategies];

    public AdornerPosition AdornerPosition => strategies[0].PanInformation.AdornerPosition;

    public bool IncludeBlock => strategies[0].IncludeBlock;

    public Rect AdornerBounds => strategies.Select(strategy => strategy.Bounds).Aggregate((all, next) => all.Union(next));

    /// <summary>That of the size which sticks out most.</summary>
    public Vector2 AdornerOfScreenDelta => strategies.Select(strategy => strategy.AdornerOfScreenDelta).MaxBy(delta => delta.LengthSquared());

    public bool CanBoundsFitScreen => strategies[0].FitsScreen(AdornerBounds);

    public static List<AdornerPlacementGroup> CreateGroups(IEnumerable<AdornerPlacementStrategy> strategies) =>
        [.. strategies.GroupBy(strategy => (strategy.PanInformation.AdornerPosition, strategy.IncludeBlock)).Select(alike => new AdornerPlacementGroup(alike))];

    /// <summary>
    /// Throws when nothing matches, so the size asked for must be among those the group was built
    /// from.
    /// </summary>
    public AdornerPlacementStrategy FindPlacementStrategy(Func<AdornerPlacementStrategy, bool> filter) => strategies.First(filter);
}
