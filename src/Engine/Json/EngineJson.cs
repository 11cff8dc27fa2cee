using System.Globalization;
using Newtonsoft.Json;

namespace Engine.Json;

/// <summary>
/// The engine's plain dialect of JSON. Members are the fields that are public or <see cref="SerializedAttribute">marked</see>,
/// under their own names; enumerations are numbers; no text names a class; unknown keys and nulls are passed over.
/// </summary>
public static class EngineJson
{
    private static readonly FieldResolver Fields = new();

    public static string ToJson(object record, bool indented = false)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture) { NewLine = "\n" };
        var settings = Settings();
        settings.Formatting = indented ? Formatting.Indented : Formatting.None;
        JsonSerializer.Create(settings).Serialize(text, record);
        return text.ToString();
    }

    /// <summary>Null for an empty text.</summary>
    /// <exception cref="JsonException">The text is malformed or doesn't fit the class.</exception>
    public static T? FromJson<T>(string json) => JsonConvert.DeserializeObject<T>(json, Settings());

    /// <summary>Changes only the fields that the text has keys for, and none if it is refused.</summary>
    /// <exception cref="JsonException">The text is malformed or doesn't fit the class.</exception>
    public static void FromJsonOverwrite(string json, object record)
    {
        if (FromJson(json, record.GetType()) is not null)
            JsonConvert.PopulateObject(json, record, Settings());
    }

    internal static object? FromJson(string json, Type type, params JsonConverter[] converters) => JsonConvert.DeserializeObject(json, type, Settings(converters));

    private static JsonSerializerSettings Settings(params JsonConverter[] converters) => new()
    {
        ContractResolver = Fields,
        Converters = converters,
        NullValueHandling = NullValueHandling.Ignore,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
    };
}
