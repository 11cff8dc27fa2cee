namespace Halix;

/// <summary>The table behind <see cref="Prefs"/>: a truth value, number or text for each key.</summary>
public sealed class Stowlist(StowlistFile file, EngineLog log)
{
    private readonly Dictionary<string, object> entries = [];
    private readonly Lock writing = new();
    private bool isRead;
    private bool hasEverChanged;
    private bool isChanging;
    private string latest = "";

    /// <summary>
    /// Read at the first use. A file that is refused for a moment is asked for again at the next: until then these are only
    /// what this run has set, and nothing is written.
    /// </summary>
    private Dictionary<string, object> Entries
    {
        get
        {
            if (!isRead && file.Read() is { } line)
                TakeIn(EntryLine.Read(line, log));
            return entries;
        }
    }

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
        TakeIn(waiting);
        foreach (var key in waiting.Keys)
            Delete(keptBelow + key);
    }

    /// <returns>False when the file couldn't be written.</returns>
    public bool Flush()
    {
        if (!hasEverChanged)
            return true;

        latest = EntryLine.Write(Entries);
        return isRead && Write(latest);
    }

    /// <summary>The same beside the frames.</summary>
    public void FlushAside(World world)
    {
        if (!hasEverChanged || isChanging)
            return;

        var line = latest = EntryLine.Write(Entries);
        if (isRead)
            world.SaveAside(() => Write(line));
    }

    /// <summary>The file counts more than what this run has assumed without it, but takes back nothing that the child has reached.</summary>
    private void TakeIn(Dictionary<string, object> stored)
    {
        isRead = true;
        foreach (var (key, value) in stored.Where(entry => entries.GetValueOrDefault(entry.Key) is not true))
            entries[key] = value;
    }

    /// <summary>What another flush has overtaken meanwhile isn't written any more: it must not come last.</summary>
    private bool Write(string line)
    {
        lock (writing)
            return line != latest || file.Write(line);
    }

    private object GetOrStore(string key, object defaultValue)
    {
        if (!HasKey(key) && isRead)
            Set(key, defaultValue);
        return entries.GetValueOrDefault(key, defaultValue);
    }
}
