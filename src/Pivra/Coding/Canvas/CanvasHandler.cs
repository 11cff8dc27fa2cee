using Modules.Common.Manager;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Knows the open project and the canvas that shows it.</summary>
public sealed class CanvasHandler : IManager
{
    private static readonly ClassWide<CanvasHandler> Registered = new();

    private readonly List<PBlockVisitor> blockVisitors = [];

    public static CanvasHandler Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager), typeof(ProgrammingCanvasView), typeof(BackgroundHandler)];

    public IProgrammingCanvasView CurrentProgrammingCanvasView { get; private set; } = null!;

    /// <summary>The parent of all blocks on the canvas.</summary>
    public Transform CurrentCanvasTransform { get; private set; } = null!;

    public ProjectLifespan CurrentProject { get; } = new();

    public LifespanHolder<ProjectLifespan> ProjectModus { get; } = new();

    public void Initialize(IManagerBundle bundle)
    {
        var view = bundle.GetManager<ProgrammingCanvasView>();
        CurrentProgrammingCanvasView = view;
        CurrentCanvasTransform = view.Transform;
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    /// <param name="listener">Told of the old project and the new one, which is none when the old one was closed.</param>
    public void RegisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener) => ProjectModus.RegisterOnLifespanChanged(listener);

    public void UnregisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener) => ProjectModus.UnregisterOnLifespanChanged(listener);

    /// <param name="visitor">Wants to see every block of the open project.</param>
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
}
