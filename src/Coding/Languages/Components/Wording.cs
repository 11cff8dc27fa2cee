using Cardboard;
using Tovmark.Localization;

namespace Pivra;

/// <summary>The builders' verb for texts that a user reads.</summary>
public static class Wording
{
    /// <summary>
    /// Lets a label, or the caption of one of the kit's buttons, show the text of a key in the user's language, whichever that
    /// is or becomes. Said again, it changes the key.
    /// </summary>
    /// <param name="key">From content/languages/English.txt.</param>
    public static T Saying<T>(this T speaker, string key) where T : Component
    {
        var label = speaker as Label ?? speaker.Captioned("").Caption();
        if (label.GetComponent<UILocalizedText>() is { } known)
            known.Key = new LanguageKey(key);
        else
            label.Object.AddComponent<UILocalizedText>(text => text.Key = new LanguageKey(key));
        return speaker;
    }
}
