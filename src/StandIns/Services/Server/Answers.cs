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
        var pixels = drawing.Raster(side, side);
        var png = pixels.ToPng();
        pixels.Unload();
        drawing.Unload();
        return new WebAnswer(200, png).With("Content-Type", "image/png").With("Cache-Control", "max-age=600");
    }

    public static WebAnswer Redirect(string location, int status = 302) => new WebAnswer(status).With("Location", location);

    public static WebAnswer With(this WebAnswer answer, string header, string value)
    {
        answer.Headers[header] = value;
        return answer;
    }
}
