namespace Programming;

/// <summary>The host's way to build the widgets of the play canvas.</summary>
public interface IPlayCanvasWidgetFactory
{
    void Create(Persistence.PPlayWidget widgetDefinition, Action<IPlayCanvasWidget?> onWidgetCreated);
}
