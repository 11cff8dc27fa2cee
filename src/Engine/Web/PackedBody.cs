using System.IO.Compression;

namespace Engine.Web;

/// <summary>Answers may come compressed. Whoever asked never sees it.</summary>
internal static class PackedBody
{
    /// <summary>As the header "Accept-Encoding" names them.</summary>
    public const string Kinds = "gzip, br";

    private const string Encoding = "Content-Encoding";

    public static WebAnswer Unpack(WebAnswer answer) => answer.Headers[Encoding]?.ToLowerInvariant() switch
    {
        "gzip" or "x-gzip" => Unpacked(answer, new GZipStream(answer.Body, CompressionMode.Decompress)),
        "br" => Unpacked(answer, new BrotliStream(answer.Body, CompressionMode.Decompress)),
        _ => answer,
    };

    /// <summary>Its length was that of the compressed body.</summary>
    private static WebAnswer Unpacked(WebAnswer answer, Stream body)
    {
        var headers = new HeaderList(answer.Headers) { [Encoding] = null, ["Content-Length"] = null };
        return new WebAnswer(answer.Status, body) { Headers = headers };
    }
}
