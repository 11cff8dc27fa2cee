namespace Halix;

/// <summary>The table behind <see cref="Prefs"/>: a truth value, number or text for each key.</summary>
public sealed class Stowlist(StowlistFile file, EngineLog log)
{
    private readonly FileContent<Dictionary<string, object>> content = new(
        read: () => EntryLine.Read(file.Read(), log),
        add: KeepWhatIsReached,
        warn: error => log.Warning($"The preferences can't be read now: {error.Message}"));

    private readonly Lock writing = new();
    private bool hasEverChanged;
    private bool isChanging;
    private string latest = "";

    private Dictionary<string, object> Entries => content.Value;

    public bool HasKey(string key) => Entries.ContainsKey(key);

    /// <summary>Null for a key that is missing. Stores nothing.</summary>
    public object? Peek(string key) => Entries.GetValueOrDefault(key);

    /// <summary>A key that is missing gets the default; one of another type keeps its value.</summary>
    public T Get<T>(string key, T defaultValue) where T : struct => GetOrStore(key, defaultValue) is T value ? value : defaultValue;

    /// <summary>Whatever the key holds, as text. A key that is missing gets the default.</summary>
    public string GetText(string key, string defaultValue = "") => EntryLine.TextOf(GetOrStore(key, defaultValue));

    public void Set(string key, object value)
    {
        Entries[key] = value;
        hasEverChanged = true;
    }

    public void Delete(string key)
    {
        Entries.Remove(key);
        hasEverChanged = true;
    }

    /// <summary>Makes many changes of which no flush sees only some.</summary>
    /// <param name="keptBelow">What begins the keys under which the old values wait.</param>
    public void Change(string keptBelow, Action change)
    {
        var before = Entries.ToList();
        isChanging = true;
        try
        {
            change();
        }
        finally
        {
            isChanging = false;
        }

        foreach (var (key, value) in before.Where(entry => !entry.Value.Equals(Peek(entry.Key))))
            Set(keptBelow + key, value);
    }

    /// <summary>Gives back what waits there, but takes away nothing that the child has reached since.</summary>
    public void TakeBack(string keptBelow)
    {
        var waiting = Entries.Where(entry => entry.Key.StartsWith(keptBelow, StringComparison.Ordinal)).ToDictionary(entry => entry.Key[keptBelow.Length..], entry => entry.Value);
        foreach (var (key, value) in waiting)
        {
            Delete(keptBelow + key);
            if (Peek(key) is not true)
                Set(key, value);
        }
    }

    /// <returns>False when the file couldn't be written.</returns>
    public bool Flush()
    {
        if (!hasEverChanged)
            return true;

        latest = EntryLine.Write(Entries);
        return content.IsRead && Write(latest);
    }

    /// <summary>The same beside the frames.</summary>
    public void FlushAside(World world)
    {
        if (!hasEverChanged || isChanging)
            return;

        var line = latest = EntryLine.Write(Entries);
        if (content.IsRead)
            world.SaveAside(() => Write(line));
    }

    /// <summary>The file counts more than what this run has assumed without it, but takes back nothing that the child has reached.</summary>
    private static void KeepWhatIsReached(Dictionary<string, object> assumed, Dictionary<string, object> stored)
    {
        foreach (var (key, value) in assumed.Where(entry => entry.Value is true || !stored.ContainsKey(entry.Key)))
            stored[key] = value;
    }

    /// <summary>What another flush has overtaken meanwhile isn't written any more: it must not come last.</summary>
    private bool Write(string line)
    {
        lock (writing)
            return line != latest || file.Write(line);
    }

    private object GetOrStore(string key, object defaultValue)
    {
        if (!HasKey(key) && content.IsRead)
            Set(key, defaultValue);
        return Entries.GetValueOrDefault(key, defaultValue);
    }
}
