/*
 * Finds a widget for one PPlayWidget by going down a chain of sources. LoadWidget asks the custom
 * factory if there is one; without it, or when it answers null, CreateDefault asks the default
 * factory, and a null from there becomes a placeholder. The caller's callback therefore gets a
 * widget that isn't null, together with the PPlayWidget it belongs to. Control moves on through
 * callbacks, so the job works the same whether a factory answers at once or later.
 */
using System.Numerics;
using Kivo.Logger;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Gets one widget: the host's own for its id, or else the built-in one of its kind, or else a placeholder.</summary>
internal sealed class WidgetLoadingJob(PPlayWidget pPlayWidget, IPlayCanvasWidgetFactory? customFactory, IPlayCanvasWidgetFactory defaultFactory)
{
    private static readonly ILog Logger = LogManager.GetLogger<WidgetLoadingJob>();

    /// <param name="onWidgetLoaded">Called when the host's factory has answered, which may be later.</param>
    public void LoadWidget(Action<PPlayWidget, IPlayCanvasWidget> onWidgetLoaded)
    {
        var definition = new WidgetDefinition(pPlayWidget.widgetId, pPlayWidget.widgetFallbackType);
        if (customFactory is null)
            CreateDefault(definition, onWidgetLoaded);
        else
            customFactory.Create(definition, widget => OnHostAnswered(widget, definition, onWidgetLoaded));
    }

    private static PlaceholderWidget CreatePlaceholder(WidgetDefinition definition)
    {
        // The definition's text goes into the object's name, as in "Placeholder: ID: 7 Type:
        // Button", which tells placeholders apart in the object tree.
        var image = App.World.CreateObject("Placeholder: " + definition).Area(new Color(0, 1, 1, 1));
        image.RectTransform.SizeDelta = new Vector2(0.5f);
        // The definition is set directly, because the placeholder's Setup does nothing.
        return image.With<PlaceholderWidget>(made => made.WidgetDefinition = definition);
    }

    private void OnHostAnswered(IPlayCanvasWidget? widget, WidgetDefinition definition, Action<PPlayWidget, IPlayCanvasWidget> onWidgetLoaded)
    {
        // The try also spans the caller's callback and the fallback, so an exception from either
        // is logged with the definition. It is then thrown on into the custom factory, which made
        // this call.
        try
        {
            if (widget is null)
            {
                CreateDefault(definition, onWidgetLoaded);
                return;
            }

            Logger.Info($"Widget {definition.Id} created");
            onWidgetLoaded(pPlayWidget, widget);
        }
        catch (Exception error)
        {
            Logger.Error($"The widget {definition} couldn't be taken over", error);
            throw;
        }
    }

    private void CreateDefault(WidgetDefinition definition, Action<PPlayWidget, IPlayCanvasWidget> onWidgetLoaded)
    {
        Logger.Warn($"Couldnt find widget with ID {definition.Id}\nAttempting to create fallback widget.");
        defaultFactory.Create(definition, widget =>
        {
            if (widget is null)
                Logger.Warn($"No default widget for: {definition.WidgetFallbackType} id: {definition.Id} please provide a WidgetFactory or unzip the ZIB Default assets again");
            // Reached with a null widget when the repository has no template for the type. A
            // template that lacks its widget component makes the factory throw instead, and then
            // no placeholder is made.
            onWidgetLoaded(pPlayWidget, widget ?? CreatePlaceholder(definition));
        });
    }

    public sealed record WidgetDefinition(int Id, WidgetFallbackType WidgetFallbackType) : IWidgetDefinition
    {
        /// <summary>
        /// Replaces the record's own text, since the factory names objects with it and the error
        /// log quotes it.
        /// </summary>
        public override string ToString() => $"ID: {Id} Type: {WidgetFallbackType}";
    }

    /// <summary>Too small to be seen. It is there so that every id has a widget.</summary>
    public sealed class PlaceholderWidget : UiComponent, IPlayCanvasWidget
    {
        public IWidgetDefinition WidgetDefinition { get; set; } = null!;

        public RectTransform WidgetRootTransform => RectTransform;

        /// <summary>
        /// The same number whatever SetValue was given, as nothing is stored.
        /// </summary>
        public object? GetValue() => float.MinValue;

        public void Setup(IWidgetDefinition widgetDefinition)
        {
        }

        public void SetValue(object? newValue)
        {
        }

        public void ScaleWidget(float scale)
        {
        }

        public void ResetWidget()
        {
        }

        public void ShowWidget()
        {
        }

        public void HideWidget()
        {
        }
    }
}
