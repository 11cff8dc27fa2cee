/*
 * Writes a colour as a JSON object with one number for each channel and reads it back by name, so
 * the order in the text doesn't matter.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Common.Json;

internal sealed class ColorConverter : JsonConverter<Color>
{
    public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        WriteChannel(writer, "a", value.A);
        WriteChannel(writer, "r", value.R);
        WriteChannel(writer, "g", value.G);
        WriteChannel(writer, "b", value.B);
        writer.WriteEndObject();
    }

    public override Color ReadJson(JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A null leaves the colour that was there, and JObject.Load would fail on it.
        if (reader.TokenType == JsonToken.Null)
            return existingValue;

        var channels = JObject.Load(reader);
        return new Color(ReadChannel(channels, "r"), ReadChannel(channels, "g"), ReadChannel(channels, "b"), ReadChannel(channels, "a"));
    }

    private static void WriteChannel(JsonWriter writer, string name, float value)
    {
        writer.WritePropertyName(name);
        writer.WriteValue(value);
    }

    /// <summary>
    /// A missing channel gives 0, so a text with only "r": 1 becomes a red with alpha 0.
    /// </summary>
    private static float ReadChannel(JObject channels, string name) => channels.Value<float>(name);
}
