namespace Programming;

/// <summary>What the host and the blocks of a program may do with the canvases.</summary>
public interface ICanvasHandling
{
    /// <summary>Those that are shown now.</summary>
    IReadOnlyList<CanvasType> CurrentOpenCanvasTypes { get; }

    /// <inheritdoc cref="BackgroundHandler.SetBackgroundColors"/>
    void SetBackgroundColors(Color? mainCanvasColor, Color? compositeCanvasColor);

    /// <param name="onCanvasAnimationComplete">Told false when the canvas was as wished already, or another is just being switched.</param>
    void SetCanvasVisibility(CanvasVisibilitySettings playCanvasSettings, Action<CanvasType, bool>? onCanvasAnimationComplete);

    /// <inheritdoc cref="IPlayCanvasView.GetAllInstantiatedWidgetsOfType"/>
    IEnumerable<T> GetAllInstantiatedWidgetsOfType<T>();

    /// <inheritdoc cref="IPlayCanvasView.GetWidgetById"/>
    IPlayCanvasWidget? GetWidgetById(int widgetId);

    /// <inheritdoc cref="IProgrammingCanvasView.AddCommentBox"/>
    void AddCommentBox();
}
