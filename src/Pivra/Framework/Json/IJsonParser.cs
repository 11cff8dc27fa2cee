using Newtonsoft.Json;

namespace Modules.Common.Json;

/// <summary>Reads and writes the app's JSON texts.</summary>
public interface IJsonParser
{
    /// <summary>Call it once, before anything else.</summary>
    void Initialize();

    /// <summary>Takes a <see cref="JsonConverter"/>; false for anything else.</summary>
    bool AddSerializationSetting(object setting);

    string SerializeToJson(object? value);

    /// <summary>Null for an empty text.</summary>
    /// <exception cref="JsonException">The text is malformed or doesn't fit the class.</exception>
    T? DeserializeJson<T>(string json);
}
