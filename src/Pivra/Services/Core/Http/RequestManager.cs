using System.Text;
using Kivo.Accounts;
using Kivo.Core.Promises;
using Pivra;

namespace Kivo.Core.Network;

/// <summary>Performs requests, any number at a time, and follows their redirects.</summary>
public sealed class RequestManager : Component
{
    private const int MostRedirects = 10;
    private const double LongestSilence = 60;

    /// <summary>As text, the largest project that the app takes is somewhat smaller.</summary>
    private const int MostBytes = 64 << 20;

    private static readonly KeptComponent<RequestManager> Instance = new("RequestManager");

    private static DeveloperAccess? Developers => KivoRoot.Instance?.developerAccess;

    public static async Promise<HTTPResponse> Request(HTTPRequestConfig config, HTTPCache cache)
    {
        var generation = cache.Generation;
        var hop = Resolved(config);
        var response = await Instance.Get().Perform(hop, config);
        for (var redirects = 0; Redirects.IsRedirect(response); redirects++)
        {
            if (redirects == MostRedirects)
                throw new CoreNetworkException(response with { Error = $"Redirected more than {MostRedirects} times" });

            hop = Resolved(Redirects.Follow(hop, response));
            response = await Instance.Get().Perform(hop, config);
        }

        if (!string.IsNullOrEmpty(response.Error))
            throw new CoreNetworkException(response);
        if (response is { Status: 200, Data: { } body } && response.Header("CACHE-CONTROL") is { Length: > 0 } control && cache.Generation == generation)
            cache.CacheResponse(hop, body, control);
        return response;
    }

    private static HTTPRequestConfig Resolved(HTTPRequestConfig config) => Developers?.Resolve(config) ?? config;

    /// <param name="origin">What the caller holds, and aborts by.</param>
    private async Promise<HTTPResponse> Perform(HTTPRequestConfig hop, HTTPRequestConfig origin)
    {
        using var request = Prepare(hop);
        if (origin.HasBeenAborted)
            request.Abort();
        else
            origin.AbortInt = request.Abort;

        await WaitFor(request.Send());
        return request.IsDone ? Read(request, hop.SpecialNetworkObjectHandling) : new HTTPResponse(null, null, 0, $"No progress for {LongestSilence} seconds");
    }

    private WebRequest Prepare(HTTPRequestConfig config)
    {
        var request = World.Web.Request(config.Method.ToEngineWebRequestVerb(), config.FullUri.AbsoluteUri);
        (request.FollowsRedirects, request.MostBytes) = (false, MostBytes);
        foreach (var (name, value) in config.Headers ?? [])
            request.Headers[name] = value;

        if (Developers?.SignatureFor(config.Uri) is { } signature)
            request.Headers[DeveloperAccess.Header] = signature;

        if (config.Method is HTTPMethod.POST or HTTPMethod.PUT)
        {
            request.Headers["Content-Type"] ??= "application/json";
            request.Body = string.IsNullOrEmpty(config.Data) ? config.Form?.Data ?? config.RawData : Encoding.UTF8.GetBytes(config.Data);
        }

        return request;
    }

    /// <summary>Until it is done, or nothing has moved for too long.</summary>
    private Promise WaitFor(WebRequest request)
    {
        var (moved, lastProgress) = (0, World.Clock.UnscaledTime);
        return this.Until(() =>
        {
            if (request.BytesSent + request.BytesReceived is var now && now != moved)
                (moved, lastProgress) = (now, World.Clock.UnscaledTime);
            return request.IsDone || World.Clock.UnscaledTime - lastProgress >= LongestSilence;
        });
    }

    private static HTTPResponse Read(WebRequest request, SpecialNetworkObjectHandling decoding)
    {
        object? body = decoding != SpecialNetworkObjectHandling.Texture ? request.Text
            : request.Error is null ? PixelTexture.Decode(request.Bytes)
            : null;
        return new HTTPResponse(body, new Dictionary<string, string>(request.AnswerHeaders, StringComparer.OrdinalIgnoreCase), request.Status, request.Error ?? "");
    }
}
