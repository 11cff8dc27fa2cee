/*
 * Loads a language's asset bundle and hands out the texts, pictures and sounds in it. Download
 * only puts a newer remote bundle into the cache; Load then takes it from there, or falls back to
 * the shipped one. Both run as routines and report through Progress, Error and IsLoaded or
 * IsDownloading. The getters read the bundle that Load has left in the field, and give null until
 * then and after Unload.
 */
using System.Collections;
using Halix;
using Newtonsoft.Json;
using Pivra;

namespace Tovmark.Localization;

/// <summary>Brings a language from the newest of its bundles that is at hand: a downloaded one, or the one that ships.</summary>
public sealed class LBRuntime : LanguageBundle
{
    private AssetBundle? bundle;

    private static BundleLoader Bundles => App.World.Bundles;

    /// <summary>
    /// A cached bundle goes before the shipped one only if its version is higher: with 3 shipped
    /// and 5 remote the cached 5 wins, with 5 and 5 the shipped one. useRemote plays no part, so
    /// what was downloaded earlier still serves with remote use off.
    /// </summary>
    public override EState GetState(LanguageInformation information, bool useRemote, string remoteUrl) =>
        HasNewerRemote(information) && IsCached(information, remoteUrl) ? EState.Cached
        : information.HasLocal ? EState.Local
        : EState.NotAvailable;

    public override bool IsAvailableRemotely(LanguageInformation information, bool useRemote, string remoteUrl) =>
        useRemote && HasNewerRemote(information) && !IsCached(information, remoteUrl);

    public override IEnumerator Load(LanguageInformation information, bool useRemote, string remoteUrl)
    {
        yield return OBBDownloadManager.WaitIfNeeded();
        yield return Localization.Run(base.Load(information, useRemote, remoteUrl));

        if (GetState(information, useRemote, remoteUrl) == EState.Cached)
            yield return Localization.Run(FetchRemote(information, remoteUrl, downloadOnly: false));

        // Reached with no bundle when nothing newer is cached or when fetching it failed; the
        // shipped one then steps in.
        if (bundle is null && information.HasLocal)
        {
            var request = Bundles.LoadFromFile(FileUtility.GetStreamingAssetPath(FileNameOf(information), AssetBundleUtility.AssetBundleExtension));
            yield return Follow(request, "Load: ");
            bundle = request.Bundle;
        }

        IsLoaded = bundle is not null;
    }

    public override IEnumerator Download(LanguageInformation information, bool useRemote, string remoteUrl)
    {
        IsDownloading = true;
        yield return Localization.Run(base.Download(information, useRemote, remoteUrl));
        if (IsAvailableRemotely(information, useRemote, remoteUrl))
            yield return Localization.Run(FetchRemote(information, remoteUrl, downloadOnly: true));
        IsDownloading = false;
    }

    public override void Unload()
    {
        // Takes the loaded assets along, so sprites, textures and clips got from here must no
        // longer be in use.
        bundle?.Unload(withLoadedAssets: true);
        bundle = null;
        IsLoaded = false;
        Error = null;
    }

    /// <summary>None also when the document is broken.</summary>
    public override Language? GetLanguage(ELanguage language)
    {
        // Null when no bundle is loaded or when it holds no document for this language.
        if (bundle?.Load<TextResource>(FileUtility.GetLocalPath(language + ".txt")) is not { } document)
            return null;

        try
        {
            return EngineJson.FromJson<Language>(document.Text);
        }
        catch (JsonException error)
        {
            App.World.Log.Warning($"The document of {language} can't be read: {error.Message}");
            return null;
        }
    }

    public override Sprite? GetSprite(string path) => bundle?.Load<Sprite>(path);

    public override Texture? GetTexture(string path) => bundle?.Load<Texture>(path);

    public override AudioClip? GetAudioClip(string path) => bundle?.Load<AudioClip>(path);

    private static string FileNameOf(LanguageInformation information) => information.Key.ToString().ToLowerInvariant();

    private static bool HasNewerRemote(LanguageInformation information) => information.LocalVersion < information.RemoteVersion;

    /// <summary>A newer list raises the number but leaves the hash, so it takes both to tell bundles apart.</summary>
    private static BundleVersion VersionOf(LanguageInformation information) => new(information.RemoteVersion, information.Hash);

    /// <summary>
    /// Address and version must be formed just as in FetchRemote, or a downloaded bundle would not
    /// be found again. remoteUrl is joined as it stands and has to bring its own closing slash.
    /// </summary>
    private static bool IsCached(LanguageInformation information, string remoteUrl) => Bundles.Cache.Has(remoteUrl + FileNameOf(information), VersionOf(information));

    private IEnumerator FetchRemote(LanguageInformation information, string remoteUrl, bool downloadOnly)
    {
        var (url, version) = (remoteUrl + FileNameOf(information), VersionOf(information));
        var request = Bundles.Download(url, version);
        yield return Follow(request, "Fetch Remote: ");
        // On failure the field stays as it was and Follow has already set Error, so Load can still
        // turn to the shipped bundle.
        if (request.Bundle is null)
            yield break;

        Bundles.Cache.MarkAsUsed(url, version);
        // A mere download leaves the field alone, so the language in use isn't exchanged under its
        // users.
        if (!downloadOnly)
            bundle = request.Bundle;
    }

    private IEnumerator Follow(BundleRequest request, string warningPrefix)
    {
        do
        {
            Progress = request.Progress;
            yield return null;
        }
        while (!request.IsDone);

        // Progress ends at 1 after a failure too; only Error tells them apart. It is replaced with
        // each request, so a shipped bundle that loads well clears the error of a failed fetch
        // before it.
        Progress = 1;
        Error = request.Error;
        if (Error is not null)
            EngineWebRequestUtility.Warn(warningPrefix + Error);
    }
}
