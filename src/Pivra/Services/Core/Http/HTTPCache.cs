using Pivra;

namespace Kivo.Core.Network;

/// <summary>Bodies of answers to GET and HEAD, in memory, for as long as their server allows and the user stays the same.</summary>
public sealed class HTTPCache
{
    private readonly Dictionary<(HTTPMethod, SpecialNetworkObjectHandling, string), HTTPCacheItem> items = [];

    /// <summary>How often it was emptied. What was asked for before the last time belongs to another user.</summary>
    public int Generation { get; private set; }

    public object? GetCacheResponse(HTTPRequestConfig request)
    {
        if (!IsCacheable(request))
            return null;

        lock (items)
        {
            var key = KeyOf(request);
            if (items.TryGetValue(key, out var item) && item.IsValid())
                return item.ResponseBody;
            items.Remove(key);
            return null;
        }
    }

    public void CacheResponse(HTTPRequestConfig request, object body, string cacheControl)
    {
        if (!IsCacheable(request))
            return;

        lock (items)
            items[KeyOf(request)] = new HTTPCacheItem(body, App.World.Clock.Time + HTTPCacheItem.GetTimeToLiveFromCacheControl(cacheControl));
    }

    public void Clear()
    {
        lock (items)
        {
            items.Clear();
            Generation++;
        }
    }

    private static bool IsCacheable(HTTPRequestConfig request) => request is { Cache: true, Method: HTTPMethod.GET or HTTPMethod.HEAD };

    private static (HTTPMethod, SpecialNetworkObjectHandling, string) KeyOf(HTTPRequestConfig request) =>
        (request.Method, request.SpecialNetworkObjectHandling, request.FullUri.AbsoluteUri);
}
