/*
 * Tells canvases apart; JSON gets the name, such as "Play".
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Programming;

[JsonConverter(typeof(StringEnumConverter))]
public enum CanvasType
{
    Undefined = 0,
    Programming = 1,
    Play = 2,
    Palette = 3,
}
