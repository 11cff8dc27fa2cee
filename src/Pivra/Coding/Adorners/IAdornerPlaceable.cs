namespace Programming;

/// <summary>The editor of a value, which opens beside its block.</summary>
public interface IAdornerPlaceable
{
    /// <summary>Whether the canvas moves along with it when it needs room.</summary>
    bool AnimateToFit { get; }

    RectTransform ContainerRectTransform { get; }

    /// <summary>Points from the editor up to the value.</summary>
    RectTransform TopTriangleTransform { get; }
}
