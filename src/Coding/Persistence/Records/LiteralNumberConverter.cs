using System.Globalization;
using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>
/// Literals are written from floats but read as doubles, which have another text from 1E+08 on: this gives them back the one
/// that they were read from.
/// </summary>
internal sealed class LiteralNumberConverter : JsonConverter<double>
{
    public override bool CanRead => false;

    public override void WriteJson(JsonWriter writer, double value, JsonSerializer serializer)
    {
        var single = (float)value;
        if (double.Parse(single.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture).Equals(value))
            writer.WriteValue(single);
        else
            writer.WriteValue(value);
    }

    public override double ReadJson(JsonReader reader, Type objectType, double existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        throw new NotSupportedException("Doubles are read without this converter.");
}
