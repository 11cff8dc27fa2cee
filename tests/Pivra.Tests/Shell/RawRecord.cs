/*
 * Stores arbitrary text in place of a scene's record: the converter attribute makes Json.NET pass
 * the whole object to Writer, which bypasses its members.
 */
using Halix;
using Newtonsoft.Json;

namespace Pivra.Tests.Shell;

/// <summary>A scene's record that is stored as the given text, sound or not.</summary>
[JsonConverter(typeof(Writer))]
internal sealed class RawRecord(string text) : SceneInfo
{
    private string Text => text;

    private sealed class Writer : JsonConverter<RawRecord>
    {
        /// <summary>
        /// WriteRawValue does not check the syntax, so broken JSON is stored unchanged.
        /// </summary>
        public override void WriteJson(JsonWriter writer, RawRecord? value, JsonSerializer serializer) => writer.WriteRawValue(value!.Text);

        public override RawRecord ReadJson(JsonReader reader, Type objectType, RawRecord? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            throw new NotSupportedException("It is read back as the record that it pretends to be.");
    }
}
