using System.Numerics;

namespace Programming;

/// <summary>A board of editors, as far as it is placed beside its block.</summary>
public interface IAdornerPlaceable
{
    /// <summary>The block that is edited, if it is one on the canvas.</summary>
    RectTransform? BlockView { get; }

    /// <summary>Whether the canvas moves along with it when it needs room.</summary>
    bool AnimateToFit { get; }

    /// <summary>Where it could open; at least one place.</summary>
    IReadOnlyList<AdornerPanInformation> AdornerPanInformations { get; }

    /// <summary>Its own point is the middle of its upper edge.</summary>
    RectTransform ContainerRectTransform { get; }

    Canvas AdornerCanvas { get; }

    /// <summary>The container without the room for its upper tip.</summary>
    RectTransform VisibleAreaTransform { get; }

    /// <summary>Points from the editor up to the value.</summary>
    RectTransform TopTriangleTransform { get; }

    /// <summary>Its own point is its tip.</summary>
    RectTransform LeftTriangleTransform { get; }

    void ResizeContainer(Vector2 newSize);

    /// <returns>The size that it needs now, and all that it may come to need.</returns>
    (Vector2 Current, IReadOnlyList<Vector2> Candidates) CalculateContainerSizes(bool onlyActiveAdornerSizes);
}
