using Tovmark.Localization;

namespace Halix;

/// <summary>A text in the user's language. Where a language lacks it, it stays as it was last found.</summary>
public sealed class LocalizedString(string key)
{
    private readonly LanguageKey languageKey = new(key);
    private string _value = "";

    public string Value
    {
        get
        {
            OnLanguageUpdated();
            return _value;
        }
        set => _value = value;
    }

    public void OnLanguageUpdated()
    {
        if (Localization.TryGet(languageKey, out var found) && found.Type == LanguageValue.EType.String)
            _value = found.Str;
    }
}
