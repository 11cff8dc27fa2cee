using Pivra;
using Tovmark.Localization;

namespace Halix;

/// <summary>For code that puts texts together itself. What it gives doesn't follow later changes of the language.</summary>
public static class TextLocaliser
{
    /// <summary>The texts of the keys, with an empty line between them. Keys without a text are passed over.</summary>
    public static string GetLocalisedString(params string[] keys)
    {
        if (Localization.GetCurrent() is not { } language)
        {
            App.World.Log.Warning("Failed to acquire LanguageInformation object. Localization is skipped!");
            return "";
        }

        return string.Join("\n\n", keys.Select(key => language.TryGet(new LanguageKey(key), out var value) ? value.Str : null).OfType<string>());
    }

    public static void LocaliseTextField(Label field, params string[] keys) => field.Text = GetLocalisedString(keys);
}
