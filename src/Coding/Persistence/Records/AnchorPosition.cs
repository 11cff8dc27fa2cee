/*
 * Lists nine anchor places, which StringEnumConverter writes to JSON by name instead of number.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Programming.Persistence;

[JsonConverter(typeof(StringEnumConverter))]
public enum AnchorPosition
{
    Center = 0,
    Left = 1,
    Right = 2,
    Top = 3,
    Bottom = 4,
    TopLeft = 5,
    TopRight = 6,
    BottomLeft = 7,
    BottomRight = 8,
}
