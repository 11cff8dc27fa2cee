/*
 * The scroll rect as rows and view see it: rows pass on their drag events through the handler
 * interfaces, while the view orders the rows and listens for drags and pulls.
 */
using Modules.Common.Lists;

namespace Modules.ConnectionCenter.Internal;

public interface IDevicesScrollRect : IBeginDragHandler, IDragHandler, IEndDragHandler
{
    /// <summary>The list was pulled down from its top; once in a drag.</summary>
    event Action? RefreshRequested;

    event Action<IReadOnlyList<IDraggableView>>? NewElementOrder;

    event Action? DraggingBegan;

    event Action? DraggingEnded;

    EngineObject Object { get; }

    /// <summary>
    /// The hub list passes its highest address.
    /// </summary>
    void SetMaxDraggableIndex(int index);

    bool Contains(IDraggableView row);

    void AddElement(IDraggableView newElement, int? siblingIndex = null);

    void SetSiblingIndex(IDraggableView element, int? newSiblingIndex);
}
