/*
 * Makes the answers that handlers return, and packs JSON ones for clients that take gzip. Handlers
 * build with the factory methods and add headers through With; ServiceServer calls For last, on
 * whatever the handler or a fault produced.
 */
using System.IO.Compression;
using System.Text.Json;
using Engine.Drawing;
using Engine.Web;

namespace StandIns.Services.Server;

public static class Answers
{
    /// <param name="body">Its members' names are the keys, as they are written.</param>
    public static WebAnswer Json(object body, int status = 200) => new(status, JsonSerializer.Serialize(body));

    public static WebAnswer Text(string body, int status = 200) => new(status, body, "text/plain");

    /// <summary>A square picture that may be cached. The drawing is unloaded.</summary>
    public static WebAnswer Png(VectorTexture drawing, int side)
    {
        // The picture must be drawn and encoded before either is unloaded, so the caller can't use
        // its drawing afterwards.
        var pixels = drawing.Raster(side, side);
        var png = pixels.ToPng();
        pixels.Unload();
        drawing.Unload();
        return new WebAnswer(200, png).With("Content-Type", "image/png").With("Cache-Control", "max-age=600");
    }

    public static WebAnswer Redirect(string location, int status = 302) => new WebAnswer(status).With("Location", location);

    /// <summary>Packed, where the client takes that.</summary>
    public static WebAnswer For(this WebAnswer answer, WebCall call)
    {
        // A missing Accept-Encoding gives null, which also differs from true, so the answer goes
        // out unpacked.
        if (call.Headers["Accept-Encoding"]?.Contains("gzip") != true || answer.Headers["Content-Type"] != "application/json")
            return answer;

        var packed = new MemoryStream();
        // GZipStream writes its last bytes when it is disposed, so this block must end before the
        // result is read; leaveOpen keeps the memory stream usable.
        using (var packing = new GZipStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            answer.Body.CopyTo(packing);
        packed.Position = 0;
        return new WebAnswer(answer.Status, packed) { Headers = answer.Headers }.With("Content-Encoding", "gzip");
    }

    /// <summary>
    /// Changes the given answer and returns the same one, so calls can be chained.
    /// </summary>
    public static WebAnswer With(this WebAnswer answer, string header, string value)
    {
        answer.Headers[header] = value;
        return answer;
    }
}
