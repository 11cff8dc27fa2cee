using System.Collections;

namespace Tovmark.Localization;

/// <summary>Base of what fills the list of languages. It brings nothing itself.</summary>
public class LanguagesLoader
{
    public bool IsLoaded { get; protected set; }

    public string? Error { get; protected set; }

    public virtual IEnumerator Load(Languages languages)
    {
        yield return null;
    }

    public virtual IEnumerator Download(Languages languages)
    {
        yield return null;
    }

    public virtual bool IsAvailableRemotely(Languages languages) => false;
}
