using Engine.Objects;
using Engine.Resources;
using Newtonsoft.Json;

namespace Engine.Bundles;

/// <summary>Where a record's field is an asset, reads its name and finds it in the record's bundle.</summary>
internal sealed class AssetLinkConverter(AssetBundle bundle) : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType == typeof(TextResource) || objectType.IsSubclassOf(typeof(Destroyable));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        serializer.Deserialize<string>(reader) is { } name ? bundle.Load(name, objectType) : null;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
