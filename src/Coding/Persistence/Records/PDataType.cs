using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Programming.Persistence;

/// <summary>The type of a value, as records name it.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum PDataType
{
    Bool = 0,
    Num = 1,
    Str = 2,
}
