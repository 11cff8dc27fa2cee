using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>A read-out of an IO device, which asks the hub only for what the cache can't answer.</summary>
internal abstract class CachedCheckList<TKey, TChild, TResult>(
    KivoDevice device, ServiceInfoCache cacheItem, Action onMinorProgress, Action<TResult> onMajorProgress)
    : CheckListBase<TKey, TChild, TResult>(onMinorProgress, onMajorProgress)
    where TKey : notnull
{
    protected KivoDevice Device => device;

    protected ServiceInfoCache CacheItem => cacheItem;

    /// <param name="what">The request, for the log.</param>
    /// <param name="cached">The cache's answer, if it has one.</param>
    /// <param name="use">Takes the cached answer as if the hub had sent it.</param>
    protected void Ask<TAnswer>(
        MessagePortMetadataRelated request, TKey key, TChild child, string what, TAnswer? cached, Action<TAnswer> use)
        where TAnswer : MessagePortMetadataRelated
    {
        Logger.Debug($"Using cached answer for {what} ? {cached != null}");
        if (cached != null && TryToUse(cached, use))
            return;

        MarkAsPending(key, child);
        device.SendMessage(request);
    }

    private bool TryToUse<TAnswer>(TAnswer cached, Action<TAnswer> use)
    {
        try
        {
            use(cached);
            return true;
        }
        catch (Exception error)
        {
            Logger.Warn($"Error using cache lookup result: {error.Message}");
            return false;
        }
    }
}
