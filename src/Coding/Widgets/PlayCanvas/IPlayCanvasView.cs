using Programming.Persistence;

namespace Programming;

/// <summary>The canvas of a program's widgets.</summary>
public interface IPlayCanvasView : ICanvasView
{
    /// <returns>What went wrong, if anything.</returns>
    string? Populate(PPlayCanvas pPlayCanvas);

    void ApplySafeArea();

    /// <summary>None when no such widget has been loaded.</summary>
    IPlayCanvasWidget? GetWidgetById(int widgetId);

    /// <summary>The loaded widgets of a kind.</summary>
    IEnumerable<T> GetAllInstantiatedWidgetsOfType<T>();
}
