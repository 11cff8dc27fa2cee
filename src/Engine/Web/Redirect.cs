namespace Engine.Web;

internal static class Redirect
{
    public const int Most = 30;

    /// <summary>The call that an answer sends on to another address, or null.</summary>
    public static WebCall? Follow(WebCall call, WebAnswer answer)
    {
        if (answer.Status is not (301 or 302 or 303 or 307 or 308) || answer.Headers["Location"] is not { } location)
            return null;

        var from = call.Uri;
        if (!Uri.TryCreate(from, location, out var to) || !IsSafe(from, to))
            return null;

        var next = call with { Url = to.AbsoluteUri, Headers = new HeaderList(call.Headers) };
        if (to.Authority != from.Authority)
            next.Headers["Authorization"] = null;
        return BecomesGet(call.Verb, answer.Status) ? WithoutBody(next) : next;
    }

    /// <summary>Nobody out there may send us to files of this machine, or from a secure address to an open one.</summary>
    private static bool IsSafe(Uri from, Uri to) =>
        to.Scheme == Uri.UriSchemeHttps || (to.Scheme == Uri.UriSchemeHttp && from.Scheme == Uri.UriSchemeHttp);

    private static bool BecomesGet(string verb, int status) => status switch
    {
        303 => verb != "HEAD",
        301 or 302 => verb == "POST",
        _ => false,
    };

    private static WebCall WithoutBody(WebCall call)
    {
        call.Headers["Content-Type"] = null;
        return call with { Verb = "GET", Body = null };
    }
}
