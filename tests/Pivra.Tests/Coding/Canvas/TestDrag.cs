/*
 * Plays the part of a dragged block towards the snap system, with the test in place of the
 * pointer. Begin reports the start and joins the active drags, MoveTo reports positions, and
 * ForceEndProcess leaves the active drags and hands the block back.
 */
using System.Numerics;
using Engine.Input.Events;
using Modules.SnapSystem;

namespace Pivra.Tests.Coding.Canvas;

/// <summary>The drag of a block as the snap engine runs it and tells of it, without a pointer.</summary>
internal sealed class TestDrag : DragProcess
{
    private readonly ISnapBlock block;
    private Vector2 position;

    private TestDrag(ISnapBlock block) => this.block = block;

    public int Moves { get; private set; }

    private static SnapSystemFacade Facade => SnapSystemFacade.Instance;

    public static TestDrag Begin(ISnapBlock block)
    {
        var drag = new TestDrag(block);
        Facade.CallbackBlockDraggingStarted();
        SnapBlockManager.Instance.ActiveDragProcesses.Add(drag);
        return drag;
    }

    public void MoveTo(Vector2 newPosition)
    {
        position = newPosition;
        RefreshPosition(null);
    }

    /// <summary>
    /// Ignores the event and reports the last position again, so a refresh from elsewhere, as when
    /// the canvas scrolls, also counts as a move.
    /// </summary>
    public override void RefreshPosition(PointerEventData? eventData)
    {
        Moves++;
        Facade.CallbackBlockOnDraggedNewPosition(position);
    }

    public override void ForceEndProcess()
    {
        // Leaving the list first lets the callback see just the drags that remain, and none after
        // the last.
        SnapBlockManager.Instance.ActiveDragProcesses.Remove(this);
        Facade.CallbackBlockDraggingEnded(null, [block]);
    }
}
