namespace Halix;

/// <summary>The table behind <see cref="Prefs"/>: a truth value, number or text for each key.</summary>
public sealed class Stowlist(StowlistFile file, EngineLog log)
{
    private readonly Dictionary<string, object> entries = EntryLine.Read(file.Read(), log);
    private readonly Lock writing = new();
    private bool hasEverChanged;
    private string latest = "";

    public bool HasKey(string key) => entries.ContainsKey(key);

    /// <summary>Null for a key that is missing. Stores nothing.</summary>
    public object? Peek(string key) => entries.GetValueOrDefault(key);

    /// <summary>A key that is missing gets the default; one of another type keeps its value.</summary>
    public T Get<T>(string key, T defaultValue) where T : struct => GetOrStore(key, defaultValue) is T value ? value : defaultValue;

    /// <summary>Whatever the key holds, as text. A key that is missing gets the default.</summary>
    public string GetText(string key, string defaultValue = "") => EntryLine.TextOf(GetOrStore(key, defaultValue));

    public void Set(string key, object value)
    {
        entries[key] = value;
        hasEverChanged = true;
    }

    public void Delete(string key)
    {
        entries.Remove(key);
        hasEverChanged = true;
    }

    /// <returns>False when the file couldn't be written.</returns>
    public bool Flush() => !hasEverChanged || Write(latest = EntryLine.Write(entries));

    /// <summary>The same beside the frames.</summary>
    public void FlushAside(World world)
    {
        if (!hasEverChanged)
            return;

        var line = latest = EntryLine.Write(entries);
        world.SaveAside(() => Write(line));
    }

    /// <summary>What another flush has overtaken meanwhile isn't written any more: it must not come last.</summary>
    private bool Write(string line)
    {
        lock (writing)
            return line != latest || file.Write(line);
    }

    private object GetOrStore(string key, object defaultValue)
    {
        if (!HasKey(key))
            Set(key, defaultValue);
        return entries[key];
    }
}
