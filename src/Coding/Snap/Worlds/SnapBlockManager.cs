using Modules.Common.Manager;
using Pivra;

namespace Modules.SnapSystem;

/// <summary>The world of the canvas that the user sees and edits.</summary>
public sealed class SnapBlockManager() : SimpleSnapBlockWorld("RealWorld"), IManager
{
    private static readonly ClassWide<SnapBlockManager> Registered = new();

    public static SnapBlockManager Instance => Registered.Value;

    /// <summary>Oldest first.</summary>
    public List<DragProcess> ActiveDragProcesses { get; } = [];

    public bool AnyBlocksDragged => ActiveDragProcesses.Count > 0;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemViewFactory)];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    public bool IsDragged(ISnapBlock block) => ActiveDragProcesses.Exists(process => process.Holds(block));

    /// <summary>
    /// Runs what changes connections on the canvas. Blocks that other pointers drag meanwhile take their previews back
    /// before it, and can then no longer snap to what it took away.
    /// </summary>
    public void ChangeWhileOthersDrag(Action change)
    {
        var others = ActiveDragProcesses.ToArray();
        Array.ForEach(others, process => process.LeaveCanvas());
        change();
        Array.ForEach(others, process => process.FollowCanvas());
    }
}
