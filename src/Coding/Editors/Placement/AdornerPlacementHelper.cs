using System.Numerics;

namespace Programming;

/// <summary>Puts editors below their value or to the right of it, and has the view moved where neither has room.</summary>
internal static class AdornerPlacementHelper
{
    /// <param name="onAnimationComplete">Called when all has come to rest.</param>
    /// <param name="previousStrategySet">Whether it has been placed before. It then gets a side that suits all of its editors.</param>
    public static void FindAndSetAdornerStrategy(IAdornerPlaceable adorner, Action onAnimationComplete, bool previousStrategySet)
    {
        var (size, candidates) = adorner.CalculateContainerSizes(onlyActiveAdornerSizes: !previousStrategySet);
        var group = adorner.AdornerPanInformations.Count > 1 ? Choose(BuildStrategyGroups(adorner, candidates)) : null;

        adorner.ResizeContainer(size);
        var strategy = group?.FindPlacementStrategy(candidate => candidate.ContainerSize == size)
            ?? new AdornerPlacementStrategy(adorner, adorner.AdornerPanInformations[0], size, includeBlock: false);
        ApplyStrategyResult(adorner, strategy);
        CameraAdornerAutoPan.Instance.MoveCameraToFitAdorner(adorner, new Vector3(strategy.AdornerOfScreenDelta, 0), onAnimationComplete);
    }

    private static List<AdornerPlacementGroup> BuildStrategyGroups(IAdornerPlaceable adorner, IEnumerable<Vector2> containerSizes)
    {
        var strategies = new List<AdornerPlacementStrategy>();
        foreach (var size in containerSizes)
        {
            adorner.ResizeContainer(size);
            foreach (var place in adorner.AdornerPanInformations)
            {
                strategies.Add(new AdornerPlacementStrategy(adorner, place, size, includeBlock: true));
                strategies.Add(new AdornerPlacementStrategy(adorner, place, size, includeBlock: false));
            }
        }

        return AdornerPlacementGroup.CreateGroups(strategies);
    }

    /// <summary>
    /// Best is what needs no move, then the shortest move that shows block and editor. A block too large for that is
    /// left out: moving to its far end would take the editor off the screen.
    /// </summary>
    private static AdornerPlacementGroup Choose(List<AdornerPlacementGroup> groups)
    {
        var nearestFirst = groups.OrderBy(group => group.AdornerOfScreenDelta.LengthSquared()).ToList();
        return groups.Find(group => group.AdornerOfScreenDelta == Vector2.Zero && group.IncludeBlock)
            ?? groups.Find(group => group.AdornerOfScreenDelta == Vector2.Zero)
            ?? nearestFirst.Find(group => group is { CanBoundsFitScreen: true, IncludeBlock: true })
            ?? nearestFirst.First(group => !group.IncludeBlock);
    }

    private static void ApplyStrategyResult(IAdornerPlaceable adorner, AdornerPlacementStrategy strategy)
    {
        var container = adorner.ContainerRectTransform;
        var anchor = new Vector3(strategy.PanInformation.ScreenPosition, 0);
        var side = strategy.PanInformation.AdornerPosition;

        container.LocalScale *= strategy.Scale;
        if (side == AdornerPosition.Right)
        {
            AdjustContainerSize(adorner);
            container.Position += anchor - adorner.LeftTriangleTransform.Position;
        }
        else
        {
            container.Position = anchor;
        }

        UpdateTriangle(adorner, side);
    }

    /// <summary>Gives up the room of the upper tip.</summary>
    private static void AdjustContainerSize(IAdornerPlaceable adorner)
    {
        var visible = adorner.VisibleAreaTransform;
        adorner.ContainerRectTransform.SizeDelta += new Vector2(0, visible.SizeDelta.Y);
        visible.SizeDelta = visible.AnchoredPosition = Vector2.Zero;
    }

    private static void UpdateTriangle(IAdornerPlaceable adorner, AdornerPosition side)
    {
        adorner.TopTriangleTransform.Object.SetActive(side == AdornerPosition.Bottom);
        adorner.LeftTriangleTransform.Object.SetActive(side == AdornerPosition.Right);
    }
}
