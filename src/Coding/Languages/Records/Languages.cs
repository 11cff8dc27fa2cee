/*
 * Keeps the languages in a serialized array, with the default language and the settings for remote
 * loading. Look-ups go through IndexOf, and Add refuses a language that is there already, so Add
 * and Merge bring in no second entry for it. Changing the list puts a new array in place of the
 * old one, so an array taken from Information earlier doesn't show later additions or removals.
 */
namespace Tovmark.Localization;

/// <summary>The list of languages: which there are, and where newer ones can be had.</summary>
public sealed class Languages
{
    [Serialized] private int _version;
    [Serialized] private ELanguage _defaultLanguage = ELanguage.English;
    [Serialized] private LanguageInformation[] _information = [];
    [Serialized] private bool _useRemote;
    [Serialized] private string _remoteUrl = "";

    public Languages()
    {
    }

    public Languages(Languages other)
    {
        (_version, _defaultLanguage, _useRemote, _remoteUrl) = (other._version, other._defaultLanguage, other._useRemote, other._remoteUrl);
        // Each entry is copied too, so merging into the copy leaves the entries of the other list
        // unchanged.
        _information = Array.ConvertAll(other._information, entry => new LanguageInformation(entry));
    }

    public int Version => _version;

    public ELanguage DefaultLanguage => _defaultLanguage;

    public LanguageInformation[] Information => _information;

    public bool UseRemote => _useRemote;

    public string RemoteUrl => _remoteUrl;

    public int Count => _information.Length;

    /// <summary>
    /// For an unknown language IndexOf gives -1, and GetAt answers any index outside the array with
    /// null.
    /// </summary>
    public LanguageInformation? Get(ELanguage language) => GetAt(IndexOf(language));

    public LanguageInformation? GetAt(int index) => _information.ElementAtOrDefault(index);

    public bool Exists(ELanguage language) => IndexOf(language) >= 0;

    public void Add(LanguageInformation entry)
    {
        if (!Exists(entry.Key))
            ArrayUtility.Add(ref _information, entry);
    }

    /// <summary>
    /// A language that isn't listed gives -1, which RemoveAt ignores.
    /// </summary>
    public void Remove(ELanguage language) => ArrayUtility.RemoveAt(ref _information, IndexOf(language));

    /// <summary>Entries for languages that are new to this list are taken over as they are, not copied.</summary>
    public void Merge(Languages other)
    {
        _version = Math.Max(_version, other._version);
        (_defaultLanguage, _useRemote, _remoteUrl) = (other._defaultLanguage, other._useRemote, other._remoteUrl);
        // OfType passes over null entries.
        foreach (var entry in other._information.OfType<LanguageInformation>())
        {
            // Looked up anew for each entry, so a language that the other list has twice is added
            // once and then merged into that entry.
            if (Get(entry.Key) is { } known)
                known.Merge(entry);
            else
                Add(entry);
        }
    }

    public string GetValidRemoteUrl() =>
        _remoteUrl.StartsWith("http://", StringComparison.Ordinal) || _remoteUrl.StartsWith("https://", StringComparison.Ordinal) ? _remoteUrl : "http://" + _remoteUrl;

    private int IndexOf(ELanguage language) => Array.FindIndex(_information, entry => entry.Key == language);
}
