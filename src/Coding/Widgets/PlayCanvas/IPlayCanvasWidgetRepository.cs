
namespace Programming;

internal interface IPlayCanvasWidgetRepository
{
    /// <summary>None when there is no built-in widget of that kind.</summary>
    Template? GetWidgetPrefab(WidgetFallbackType widgetType);
}
