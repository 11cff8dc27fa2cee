/*
 * Keeps the list of running drags and offers itself through Instance, which Initialize sets and
 * which therefore must run first. AnyBlocksDragged is read from the list, so a drag counts just as
 * long as it stays in ActiveDragProcesses.
 */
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

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }
}
