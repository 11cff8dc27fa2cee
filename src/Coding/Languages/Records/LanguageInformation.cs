/*
 * Joins the serialized facts about one language with the bundle that brings it and the document
 * read from that bundle. A bundle has to be set first; Load or Download then runs the bundle's
 * steps and reads the document, and TryGet answers from it. Localization drives these calls and
 * switches to the entry only if it counts as loaded afterwards.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tovmark.Localization;

/// <summary>A language's entry in the list, and what has been loaded of it.</summary>
public sealed class LanguageInformation
{
    /// <summary>
    /// The key is what Merge and the list of languages match entries by.
    /// </summary>
    [Serialized] private readonly ELanguage _key = ELanguage.Unknown;
    [Serialized] private bool _usable;
    [Serialized] private readonly bool _hasLocal;
    [Serialized] private int _remoteVersion;
    [Serialized] private readonly int _localVersion;
    [Serialized] private readonly Hash128Serializable _hash = new();

    public LanguageInformation()
    {
    }

    /// <summary>The copy has no hash, and nothing of it is loaded.</summary>
    public LanguageInformation(LanguageInformation other) =>
        (_key, _usable, _hasLocal, _remoteVersion, _localVersion) = (other._key, other._usable, other._hasLocal, other._remoteVersion, other._localVersion);

    public enum EState
    {
        NotAvailable = 0,
        ExistsLocally = 1,
        ExistsRemotely = 2,
    }

    public ELanguage Key => _key;

    /// <summary>Whether it may be chosen.</summary>
    public bool Usable => _usable;

    /// <summary>Whether a bundle of it ships with the app.</summary>
    public bool HasLocal => _hasLocal;

    public int RemoteVersion => _remoteVersion;

    public int LocalVersion => _localVersion;

    public Hash128Serializable Hash => _hash;

    /// <summary>None until the library has taken the entry over.</summary>
    public LanguageBundle? Bundle { get; private set; }

    public Language? Language { get; private set; }

    internal bool IsLoaded => Bundle is { IsLoaded: true };

    public void SetBundle(LanguageBundle? bundle) => Bundle = bundle;

    /// <summary>Takes from a newer list what a server may change.</summary>
    public void Merge(LanguageInformation other)
    {
        // An entry for another language is ignored whole.
        if (other._key != _key)
            return;

        _usable = other._usable;
        // The remote version never goes down: 5 merged with 3 stays 5, and 3 merged with 5 becomes
        // 5.
        _remoteVersion = Math.Max(_remoteVersion, other._remoteVersion);
    }

    public bool TryGet(LanguageKey key, [NotNullWhen(true)] out LanguageValue? value)
    {
        value = Language?.Get(key.PropertyId);
        // A miss is recorded only when there is a document to miss it in; before loading, a
        // look-up just fails.
        if (value is null && Language is not null)
            Localization.MissedKeys.Add(key.ToString());
        return value is not null;
    }

    public IEnumerator Load(bool useRemote, string remoteUrl)
    {
        // Ends at once both without a bundle and with one that is loaded already; in the second
        // case the document that was read before stays in use.
        if (Bundle is not { IsLoaded: false })
            yield break;

        yield return Localization.Run(Bundle.Load(this, useRemote, remoteUrl));
        ReadDocument();
    }

    public IEnumerator Download(bool useRemote, string remoteUrl)
    {
        if (Bundle is null)
            yield break;

        yield return Localization.Run(Bundle.Download(this, useRemote, remoteUrl));
        // Does nothing unless the bundle is loaded, so a download for later use doesn't bring in a
        // document by itself.
        ReadDocument();
    }

    public void Unload()
    {
        if (IsLoaded)
            Bundle!.Unload();
        Language = null;
    }

    /// <summary>
    /// A remote bundle counts only while no newer one has been downloaded: available remotely with
    /// state Local gives ExistsRemotely, with Cached it gives ExistsLocally. Without a bundle the
    /// result is NotAvailable.
    /// </summary>
    public EState GetState(Languages languages) =>
        Bundle?.IsAvailableRemotely(this, languages.UseRemote, languages.GetValidRemoteUrl()) == true && BundleState(languages) != LanguageBundle.EState.Cached
            ? EState.ExistsRemotely
            : GetLocalState(languages);

    public EState GetLocalState(Languages languages) => BundleState(languages) == LanguageBundle.EState.NotAvailable ? EState.NotAvailable : EState.ExistsLocally;

    private LanguageBundle.EState BundleState(Languages languages) =>
        Bundle?.GetState(this, languages.UseRemote, languages.GetValidRemoteUrl()) ?? LanguageBundle.EState.NotAvailable;

    private void ReadDocument()
    {
        // A loaded bundle that has no document for this language is of no use, so it is unloaded
        // again.
        if (IsLoaded && (Language = Bundle!.GetLanguage(_key)) is null)
            Unload();
    }
}
