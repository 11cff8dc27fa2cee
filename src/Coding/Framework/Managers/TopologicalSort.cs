/*
 * Orders items so that dependencies come first, with a depth-first search. BuildGraph wraps the
 * items in nodes and links them to the nodes of the classes they name; Visit then walks the links
 * and adds an item once all its dependencies are in the result. The state in a node keeps it from
 * being added twice and reveals circles.
 */
using System.Text;
using Kivo.Logger;

namespace Modules.Common.Manager;

internal static class TopologicalSort
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(TopologicalSort));

    /// <summary>
    /// A node goes from UnProcessed to Processing while its dependencies are visited, and to
    /// Processed once it is in the result.
    /// </summary>
    private enum NodeState
    {
        UnProcessed = 0,
        Processed = 1,
        Processing = 2,
    }

    /// <summary>
    /// A new list in which every item follows those it depends on; items that don't depend on each other keep their order.
    /// </summary>
    /// <exception cref="InvalidOperationException">An item depends on a class of which the list holds no item.</exception>
    /// <exception cref="CycleDependencyException">Items depend on each other in a circle.</exception>
    public static List<T> Sort<T>(IReadOnlyCollection<T> list)
        where T : ITopologicalSortable
    {
        var sorted = new List<T>(list.Count);
        foreach (var node in BuildGraph(list))
            Visit(node, sorted);

        LogListing("Unsorted list", list);
        LogListing("Sorted list", sorted);
        return sorted;
    }

    private static List<Node> BuildGraph<T>(IReadOnlyCollection<T> list)
        where T : ITopologicalSortable
    {
        var nodes = new List<Node>(list.Count);
        // When several items share a class, a dependency on that class means the first of them in
        // the list.
        var firstOfClass = new Dictionary<Type, Node>();
        foreach (var item in list)
        {
            var node = new Node(item);
            nodes.Add(node);
            firstOfClass.TryAdd(item.GetType(), node);
        }

        // Needs a pass of its own, since an item may depend on one that comes later in the list.
        foreach (var node in nodes)
        {
            foreach (var type in node.Item.DependencyTypes ?? [])
            {
                if (!firstOfClass.TryGetValue(type, out var neighbour))
                    throw new InvalidOperationException($"{node.Item.GetType()} depends on {type}, but there is none of that class.");

                node.Neighbours.Add(neighbour);
            }
        }

        return nodes;
    }

    /// <summary>
    /// For A, B, C where A depends on C, visiting A first visits C and adds it, then adds A; B
    /// follows, and the later visit to C returns at once. The result is C, A, B.
    /// </summary>
    private static void Visit<T>(Node node, List<T> sorted)
    {
        if (node.State == NodeState.Processed)
            return;
        // Meeting a node whose own dependencies are still being visited means that the path has
        // led back to it. An item that names its own class ends here too.
        if (node.State == NodeState.Processing)
            throw new CycleDependencyException("Cycle dependency found in : " + node.Item.GetType().FullName);

        node.State = NodeState.Processing;
        foreach (var neighbour in node.Neighbours)
            Visit(neighbour, sorted);

        node.State = NodeState.Processed;
        // The cast holds because Sort uses the same T for the graph and for the result.
        sorted.Add((T)node.Item);
    }

    private static void LogListing<T>(string title, IReadOnlyCollection<T> items)
        where T : ITopologicalSortable
    {
        // Spares the work of building the text when debug records are off.
        if (!Logger.IsDebugEnabled)
            return;

        var text = new StringBuilder(title).Append(": \n");
        foreach (var item in items)
        {
            var dependencies = item.DependencyTypes ?? [];
            text.Append(item.GetType().Name).Append(dependencies.Count > 0 ? " depends on : \n" : "\n");
            foreach (var type in dependencies)
                text.Append('\t').Append(type.Name).Append('\n');
        }

        Logger.Debug(text);
    }

    private sealed class Node(ITopologicalSortable item)
    {
        public ITopologicalSortable Item { get; } = item;

        public List<Node> Neighbours { get; } = [];

        public NodeState State { get; set; }
    }
}
