using Newtonsoft.Json;

namespace Halix;

/// <summary>The widget at which a briefing appears instead of at a block.</summary>
public sealed class AppearBehaviour
{
    [JsonProperty("_widgetBehaviour")]
    public EWidgetElement WidgetBehaviour { get; init; }
}
