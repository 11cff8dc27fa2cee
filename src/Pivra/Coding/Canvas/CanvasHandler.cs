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

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
