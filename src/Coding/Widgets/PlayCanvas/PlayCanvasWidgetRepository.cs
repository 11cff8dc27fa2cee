/*
 * Maps fallback types to resource paths and loads the template from there on request.
 */
using Pivra;

namespace Programming;

/// <summary>Knows where the templates of the built-in widgets lie.</summary>
internal sealed class PlayCanvasWidgetRepository : IPlayCanvasWidgetRepository
{
    public const string ButtonPath = Folder + "ButtonWidget";
    public const string SliderPath = Folder + "VerticalSliderWidget";
    public const string AnalogMeterPath = Folder + "AnalogMeterWidget";
    public const string DigitalMeterPath = Folder + "DigitalMeterWidget";
    public const string TwoButtonsPath = Folder + "2-ButtonWidget";
    public const string ThreeButtonsPath = Folder + "3-ButtonWidget";
    public const string BackgroundPath = Folder + "Background";

    /// <summary>
    /// Ends in a slash because the paths are joined by plain concatenation.
    /// </summary>
    private const string Folder = "ZIB/PlayCanvas/Prefabs/Default/";

    private static readonly Dictionary<WidgetFallbackType, string> WidgetTypeToPath = new()
    {
        [WidgetFallbackType.Button] = ButtonPath,
        [WidgetFallbackType.Slider] = SliderPath,
        [WidgetFallbackType.Analogmeter] = AnalogMeterPath,
        [WidgetFallbackType.Digitalmeter] = DigitalMeterPath,
        [WidgetFallbackType.Button2] = TwoButtonsPath,
        [WidgetFallbackType.Button3] = ThreeButtonsPath,
        [WidgetFallbackType.Background] = BackgroundPath,
    };

    /// <summary>
    /// Button2, for example, loads "ZIB/PlayCanvas/Prefabs/Default/2-ButtonWidget". A type that the
    /// table lacks gives null instead of throwing. PlayCanvasWidgetFactory hands that null on to
    /// its caller, and WidgetLoadingJob answers it with a placeholder, so a new type without an
    /// entry here shows up as an invisible widget.
    /// </summary>
    public Template? GetWidgetPrefab(WidgetFallbackType widgetType) =>
        WidgetTypeToPath.TryGetValue(widgetType, out var path) ? App.World.Resources.Load<Template>(path) : null;
}
