using Engine.Input.Events;

namespace Modules.SnapSystem;

/// <summary>Blocks that are being dragged by one pointer.</summary>
public abstract class DragProcess
{
    /// <summary>Ends it as if the pointer were released.</summary>
    public abstract void ForceEndProcess();

    /// <param name="eventData">A move of the pointer; none repeats the last one.</param>
    public abstract void RefreshPosition(PointerEventData? eventData);
}
