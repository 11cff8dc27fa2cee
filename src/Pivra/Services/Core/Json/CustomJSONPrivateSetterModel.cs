using Newtonsoft.Json;

namespace Kivo.Core;

/// <summary>How every model of a service is read: keys in any letter case, unknown ones ignored, all setters filled.</summary>
public static class CustomJSONPrivateSetterModel
{
    private static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new PrivateSettersContractResolver(),

        // A text that looks like a date stays the text that it is, unless the model asks for a date.
        DateParseHandling = DateParseHandling.None,
    };

    /// <exception cref="JsonException">The text is empty, or no such model.</exception>
    public static T Create<T>(string json) =>
        JsonConvert.DeserializeObject<T>(json, Settings) ?? throw new JsonSerializationException($"The text holds no {typeof(T).Name}.");
}
