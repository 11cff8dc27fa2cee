using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Programming;

/// <summary>The built-in kinds of widgets on the play canvas.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum WidgetFallbackType
{
    Generic = 0,
    Button = 1,
    Slider = 2,
    Analogmeter = 3,
    Digitalmeter = 4,
    Button2 = 5,
    Button3 = 6,
    Background = 7,
}
