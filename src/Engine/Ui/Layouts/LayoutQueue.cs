using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Runs a world's layout: once a frame before drawing if anything that bears on it has changed, or at once on request.</summary>
public sealed class LayoutQueue
{
    private const int MostRounds = 4;

    private static readonly Action<Component>[] Steps =
    [
        static controller => ((LayoutController)controller).Arrange(Axis.Horizontal),
        static controller => ((LayoutController)controller).Arrange(Axis.Vertical),
    ];

    private readonly World world;
    private readonly List<LayoutController> controllers = [];
    private readonly List<RectTransform> watched = [];
    private readonly List<RectTransform> told = [];
    private long doneAt = -1;

    internal LayoutQueue(World world) => this.world = world;

    /// <summary>Settles the sizes and places of a rectangle and all below it now, for code that must measure them.</summary>
    public void Rebuild(RectTransform top)
    {
        Arrange(top.Object.GetComponentsInChildren<LayoutController>().FindAll(static controller => controller.IsRunning));
    }

    internal void Add(LayoutController controller)
    {
        controllers.Add(controller);
        world.LayoutStamp++;
    }

    internal void Remove(LayoutController controller) => controllers.Remove(controller);

    internal void Watch(RectTransform place) => watched.Add(place);

    internal void Unwatch(RectTransform place) => watched.Remove(place);

    /// <summary>Goes on until nothing moves any more: whoever hears that a size has changed may change the layout again.</summary>
    internal void RunFrame()
    {
        for (var round = 0; round < MostRounds && doneAt != world.LayoutStamp; round++)
        {
            doneAt = world.LayoutStamp;
            Arrange(controllers);
            TellSizes();
        }

        doneAt = world.LayoutStamp;
    }

    /// <summary>Whoever is told may stop listening.</summary>
    private void TellSizes()
    {
        told.Clear();
        told.AddRange(watched);
        foreach (var place in told)
            place.TellSize();
    }

    private void Arrange(List<LayoutController> affected)
    {
        affected.Sort(static (one, other) => one.Object == other.Object
            ? one.PlacesChildren.CompareTo(other.PlacesChildren)
            : TreeOrder.Compare(one.Object, other.Object));

        foreach (var step in Steps)
        {
            foreach (var controller in affected)
            {
                if (!controller.IsCondemned)
                    world.Hooks.Call(step, controller);
            }
        }
    }
}
