using Kivo.Logger;

namespace Programming;

/// <summary>
/// Keeps the last values that were looked up, at most <paramref name="size"/> of them. What was looked up more often
/// stays longer.
/// </summary>
/// <param name="size">At least 1.</param>
/// <param name="evictionAction">Told of each value that leaves.</param>
internal sealed class BoundedCache<TKey, TValue>(int size, Func<TKey, TValue> loadFunction, Action<TValue>? evictionAction) : IDisposable
    where TKey : notnull
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(BoundedCache<,>));

    private readonly Dictionary<TKey, (int Slot, TValue Value)> dictionary = [];
    private readonly CacheClockState<TKey> clock = new(size);

    public TValue Lookup(TKey key)
    {
        if (dictionary.TryGetValue(key, out var known))
        {
            clock.IncrementUsage(known.Slot);
            return known.Value;
        }

        var value = loadFunction(key);
        var slot = clock.AddItem(key, out var hasEvicted, out var evicted);
        dictionary[key] = (slot, value);
        if (hasEvicted && dictionary.Remove(evicted!, out var old))
            SafeEvict(old.Value);
        return value;
    }

    /// <summary>Empties it. It can be used again.</summary>
    public void Dispose()
    {
        foreach (var (_, value) in dictionary.Values)
            SafeEvict(value);
        dictionary.Clear();
        clock.Clear();
    }

    private void SafeEvict(TValue value)
    {
        try
        {
            evictionAction?.Invoke(value);
        }
        catch (Exception error)
        {
            Logger.Error("Eviction callback failed: " + error.Message, error);
        }
    }
}
