namespace Programming;

public interface IPlayCanvasWidgetFactory
{
    /// <param name="onWidgetCreated">To be called exactly once, now or later: with the widget, or with none if it has no such.</param>
    void Create(IWidgetDefinition widgetDefinition, Action<IPlayCanvasWidget?> onWidgetCreated);
}
