/*
 * Turns a widget definition into a live widget: the repository finds the template, a copy is
 * placed in the app's world, and the widget inside is set up before the callback receives it. The
 * callback has run by the time Create returns, with null if there was no template.
 */
using Pivra;

namespace Programming;

/// <summary>Makes the built-in widgets, and answers at once.</summary>
internal sealed class PlayCanvasWidgetFactory(IPlayCanvasWidgetRepository playCanvasWidgetRepo) : IPlayCanvasWidgetFactory
{
    public static PlayCanvasWidgetFactory CreateFactory(IPlayCanvasWidgetRepository playCanvasWidgetRepo) => new(playCanvasWidgetRepo);

    public void Create(IWidgetDefinition widgetDefinition, Action<IPlayCanvasWidget?> onWidgetCreated)
    {
        if (playCanvasWidgetRepo.GetWidgetPrefab(widgetDefinition.WidgetFallbackType) is not { } template)
        {
            onWidgetCreated(null);
            return;
        }

        var made = App.World.Instantiate(template);
        made.Name = $"{widgetDefinition}";
        // Inactive children are searched too, so a template may come with its widget switched off.
        // Without one this throws, and the callback isn't called.
        var widget = made.GetComponentInChildren<PlayCanvasWidget>(withInactive: true)
            ?? throw new InvalidOperationException($"The template \"{template.Name}\" is no widget: give it a {nameof(PlayCanvasWidget)}.");
        widget.Setup(widgetDefinition);
        onWidgetCreated(widget);
    }
}
