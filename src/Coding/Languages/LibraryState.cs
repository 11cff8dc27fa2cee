namespace Tovmark.Localization;

/// <summary>What the language library keeps class-wide, since listeners may come before its object does.</summary>
internal sealed class LibraryState
{
    public Localization? Instance { get; set; }

    public Localization.OnReady? Ready { get; set; }

    public Localization.OnUpdated? Updated { get; set; }

    public bool IsReady { get; set; }

    public bool IsChanging { get; set; }

    public bool IsLoaded { get; set; }

    public bool IsVerbose { get; set; }

    public bool IsDestroyed { get; init; }

    public ISet<string> MissedKeys { get; init; } = new SortedSet<string>(StringComparer.Ordinal);
}
