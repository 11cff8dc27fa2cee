using Newtonsoft.Json;

namespace Modules.Common.Json;

/// <summary>Reads and writes the app's JSON texts.</summary>
public interface IJsonParser
{
    /// <summary>Call it once, before anything else.</summary>
    void Initialize();

    /// <summary>Takes a <see cref="JsonConverter"/>; false for anything else.</summary>
    bool AddSerializationSetting(object setting);

    /// <exception cref="JsonException">The value has no text that could be read again.</exception>
    string SerializeToJson(object? value);

    /// <summary>Null for a blank text.</summary>
    /// <exception cref="JsonException">The text is malformed, is nested too deeply or doesn't fit the class.</exception>
    T? DeserializeJson<T>(string json);
}
