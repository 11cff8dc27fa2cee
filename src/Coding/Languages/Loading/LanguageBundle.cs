using System.Collections;

namespace Tovmark.Localization;

/// <summary>Base of what brings the document and the assets of one language. It brings nothing itself.</summary>
public class LanguageBundle
{
    public enum EState
    {
        /// <summary>The bundle that ships with the app is the one to use.</summary>
        Local = 0,

        /// <summary>A newer one has been downloaded.</summary>
        Cached = 1,

        NotAvailable = 2,
    }

    public bool IsLoaded { get; protected set; }

    public bool IsDownloading { get; protected set; }

    public float Progress { get; protected set; }

    /// <summary>Of the last request; none when that has succeeded.</summary>
    public string? Error { get; protected set; }

    public virtual IEnumerator Load(LanguageInformation information, bool useRemote, string remoteUrl)
    {
        yield return null;
    }

    public virtual IEnumerator Download(LanguageInformation information, bool useRemote, string remoteUrl)
    {
        yield return null;
    }

    public virtual void Unload()
    {
    }

    public virtual Language? GetLanguage(ELanguage language) => null;

    public virtual Sprite? GetSprite(string path) => null;

    public virtual Texture? GetTexture(string path) => null;

    public virtual AudioClip? GetAudioClip(string path) => null;

    public virtual EState GetState(LanguageInformation information, bool useRemote, string remoteUrl) => EState.NotAvailable;

    public virtual bool IsAvailableRemotely(LanguageInformation information, bool useRemote, string remoteUrl) => false;
}
