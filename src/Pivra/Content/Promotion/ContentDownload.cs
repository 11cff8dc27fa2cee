using System.Collections;
using Newtonsoft.Json;
using Pivra;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>A record or a picture from the content service. A loading screen may wait for it, so it gives up soon.</summary>
internal sealed class ContentDownload(string url)
{
    private const double Patience = 15;
    private const int MostBytes = 16 << 20;

    private WebRequest? answered;

    public string Url => url;

    /// <summary>Why nothing has come, or why what has come is of no use.</summary>
    public string? Error { get; private set; }

    public IEnumerator Run()
    {
        var (clock, deadline) = (App.World.Clock, App.World.Clock.Time + Patience);
        using var request = App.World.Web.Get(url);
        request.MostBytes = MostBytes;
        request.Send();
        do
            yield return Pause.NextFrame;
        while (!request.IsDone && clock.Time < deadline);

        Error = request.IsDone ? request.Error : "Request timeout";
        answered = string.IsNullOrEmpty(Error) ? request : null;
    }

    public T? AsRecord<T>() where T : class
    {
        try
        {
            return answered is null ? null : EngineJson.FromJson<T>(answered.Text) ?? Useless<T>("The answer is empty");
        }
        catch (JsonException error)
        {
            return Useless<T>(error.Message);
        }
    }

    public Texture? AsPicture() => answered is null ? null : PixelTexture.Decode(answered.Bytes, url) ?? Useless<Texture>("The answer is no picture");

    private T? Useless<T>(string why) where T : class
    {
        Error = why;
        return null;
    }
}
