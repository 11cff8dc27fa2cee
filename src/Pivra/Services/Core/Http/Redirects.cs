namespace Kivo.Core.Network;

/// <summary>What becomes of a request that is sent on to another address.</summary>
internal static class Redirects
{
    private static readonly string[] SecretHeaderWords = ["auth", "token", "api-key", "cookie", "csrf", "xsrf"];

    /// <summary>Without a place to go, a 302 is a failure and the others are answers like any.</summary>
    public static bool IsRedirect(HTTPResponse response) =>
        response.Status == 302 || (response.Status is 301 or 303 or 307 or 308 && response.Header("LOCATION") is not null);

    /// <exception cref="CoreNetworkException">The answer names no https address.</exception>
    public static HTTPRequestConfig Follow(HTTPRequestConfig request, HTTPResponse answer)
    {
        if (TargetOf(request, answer) is not { } target || !target.IsSecure())
            throw new CoreNetworkException(answer with { Error = "The redirect names no https address" });

        return SendOn(request, target, becomesGet: (answer.Status, request.Method) is (301, HTTPMethod.POST) or (303, not HTTPMethod.HEAD));
    }

    /// <summary>The request for another address. No token and no login's form goes to another host.</summary>
    public static HTTPRequestConfig SendOn(HTTPRequestConfig request, Uri target, Dictionary<string, string>? query = null, bool becomesGet = false)
    {
        var isOtherHost = target.Authority != request.Uri.Authority;
        var keepsBody = !becomesGet && !(isOtherHost && IsLogin(request));
        var headers = request.Headers?
            .Where(header => !(isOtherHost && IsSecret(header.Key)) && !(becomesGet && IsContentType(header.Key)))
            .ToDictionary();

        return new HTTPRequestConfig(
            becomesGet ? HTTPMethod.GET : request.Method,
            target,
            keepsBody ? request.Data : null,
            keepsBody ? request.Form : null,
            keepsBody ? request.RawData : null,
            headers,
            query,
            cache: request.Cache && !becomesGet,
            specialNetworkObjectHandling: request.SpecialNetworkObjectHandling);
    }

    private static Uri? TargetOf(HTTPRequestConfig request, HTTPResponse answer)
    {
        var location = answer.Header("LOCATION") ?? "";

        // The services send this header twice, which arrives as one with a comma; the second address counts.
        if (answer.Status == 302 && location.Split(',') is [_, var second, ..] && WebAddress.TryParse(second, out var address))
            return address;
        return location.Length > 0 && Uri.TryCreate(request.FullUri, location, out var resolved) ? resolved : null;
    }

    /// <summary>Codes, verifiers and refresh tokens travel as an encoded form, and nothing else does.</summary>
    private static bool IsLogin(HTTPRequestConfig request) =>
        request.Headers?.Any(header => IsContentType(header.Key) && header.Value.StartsWith(WebForm.UrlEncoded, StringComparison.OrdinalIgnoreCase)) == true;

    private static bool IsSecret(string header) => SecretHeaderWords.Any(word => header.Contains(word, StringComparison.OrdinalIgnoreCase));

    private static bool IsContentType(string header) => header.Equals("Content-Type", StringComparison.OrdinalIgnoreCase);
}
