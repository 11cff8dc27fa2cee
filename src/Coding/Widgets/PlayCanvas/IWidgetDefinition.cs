
namespace Programming;

public interface IWidgetDefinition
{
    /// <summary>By which blocks name the widget, and the host knows its own.</summary>
    int Id { get; }

    /// <summary>What stands in when the host has no widget of that id.</summary>
    WidgetFallbackType WidgetFallbackType { get; }
}
