namespace Programming;

/// <summary>One of the surfaces that a project is shown on.</summary>
public interface ICanvasView
{
    CanvasType CanvasType { get; }

    /// <summary>The seconds in which it comes or goes.</summary>
    float CanvasVisibilityDuration { get; set; }

    /// <summary>Takes everything off it.</summary>
    void ClearCanvas();

    /// <summary>Puts something on it, with the placement that it has within its parent.</summary>
    void SetAsChild(Transform content);

    void SetVisibility(bool visible, Action? onAnimationComplete = null);

    /// <summary>Whether the pointer is over it or what stands on it, and not over a panel.</summary>
    bool IsPointOverCanvas(PointerEventData eventData);
}
