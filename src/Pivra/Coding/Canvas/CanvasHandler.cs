using Modules.Common.Manager;
using Programming.Persistence;

namespace Programming;

/// <summary>Keeps the visitors that want to see every block of the open project.</summary>
public sealed class CanvasHandler : IManager
{
    private readonly List<PBlockVisitor> blockVisitors = [];

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void AddBlockVisitor(PBlockVisitor visitor) => blockVisitors.Add(visitor);

    public void RemoveBlockVisitor(PBlockVisitor visitor) => blockVisitors.Remove(visitor);

    /// <summary>To be called when a project has been opened, and after each change of it.</summary>
    public void RunAllBlockVisitors(PProject project)
    {
        foreach (var visitor in blockVisitors)
            visitor.BeforeVisitingAllBlocks();
        project.AcceptBlockVisitor(blockVisitors);
        foreach (var visitor in blockVisitors)
            visitor.AfterVisitingAllBlocks();
    }

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
