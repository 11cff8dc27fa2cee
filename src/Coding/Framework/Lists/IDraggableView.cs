using System.Numerics;

namespace Modules.Common.Lists;

/// <summary>A row that can be dragged to another place in its list.</summary>
public interface IDraggableView
{
    event Action<IDraggableView>? OnViewBeginsDrag;

    /// <summary>With the pointer's position in pixels.</summary>
    event Action<IDraggableView, Vector2>? OnViewDrag;

    event Action<IDraggableView>? OnViewEndsDrag;

    RectTransform RootTransform { get; }

    /// <summary>Its minimum height is the row's height.</summary>
    LayoutElement LayoutElement { get; }
}
