namespace Kivo.Core.Network;

/// <summary>One request. The pipeline may change its headers.</summary>
/// <param name="uri">An absolute http or https address: see <see cref="WebAddress"/>.</param>
/// <param name="params">Added to the query. They are escaped here, so hand them in as they are meant.</param>
public sealed class HTTPRequestConfig(
    HTTPMethod method,
    Uri uri,
    string? data = null,
    WebForm? form = null,
    byte[]? rawData = null,
    Dictionary<string, string>? headers = null,
    Dictionary<string, string>? @params = null,
    bool cache = true,
    bool authenticate = false,
    int requiredAuthorizationLevel = 0,
    SpecialNetworkObjectHandling specialNetworkObjectHandling = SpecialNetworkObjectHandling.None)
{
    public delegate void AbortDel();

    public HTTPMethod Method => method;

    public Uri Uri { get; private set; } = Checked(uri);

    public Dictionary<string, string>? Params => @params;

    /// <summary>Whether it may be answered from the cache and fill it. Only GET and HEAD ever do.</summary>
    public bool Cache => cache;

    public string? Data => data;

    public byte[]? RawData => rawData;

    public WebForm? Form => form;

    public bool Authenticate => authenticate;

    public int RequiredAuthorizationLevel => requiredAuthorizationLevel;

    public SpecialNetworkObjectHandling SpecialNetworkObjectHandling => specialNetworkObjectHandling;

    public Dictionary<string, string>? Headers { get; set; } = headers;

    /// <summary>How to abort the request in flight.</summary>
    public AbortDel? AbortInt { get; set; }

    public bool HasBeenAborted { get; set; }

    public Uri FullUri
    {
        get
        {
            if (Params is not { Count: > 0 })
                return Uri;

            var pairs = Params.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}");
            return new Uri(Uri.GetLeftPart(UriPartial.Query) + (Uri.Query.Length > 0 ? '&' : '?') + string.Join('&', pairs));
        }
    }

    public void Abort()
    {
        HasBeenAborted = true;
        AbortInt?.Invoke();
    }

    public void ChangeUrl(Uri uri) => Uri = Checked(uri);

    private static Uri Checked(Uri uri) => WebAddress.IsWeb(uri) ? uri : WebAddress.Parse(uri.OriginalString);
}
