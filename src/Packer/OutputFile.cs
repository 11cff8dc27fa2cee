using System.Text.Encodings.Web;
using System.Text.Json;

namespace Packer;

/// <summary>A file among the streaming assets, or an asset in a bundle.</summary>
internal sealed record OutputFile(string Path, byte[] Bytes)
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, NewLine = "\n", Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static OutputFile Json(string path, object record) => new(path, JsonSerializer.SerializeToUtf8Bytes(record, Readable));
}
