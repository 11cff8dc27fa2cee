using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine.Drawing.Texts;

/// <summary>All font files in use: those that ship with the program, and the system's for whatever these lack.</summary>
internal static class FontFaces
{
    private static readonly ConcurrentDictionary<(Font Font, bool Italic), FontFace> Named = [];
    private static readonly ConcurrentDictionary<(int Character, bool Bold, bool Italic, string Language), FontFace?> ForCharacters = [];
    private static readonly ConcurrentDictionary<string, FontFace> OfTheSystem = [];

    public static FontFace Get(Font font, bool italic) => Named.GetOrAdd((font, italic), Load);

    /// <summary>A font of the system that has this character; null if none has.</summary>
    /// <param name="language">Japan, China and Taiwan write many of the characters that they share in different ways.</param>
    public static FontFace? GetFallback(int character, bool bold, bool italic, string language) =>
        ForCharacters.GetOrAdd((character, bold, italic, language), Match);

    private static FontFace Load((Font Font, bool Italic) key)
    {
        var (font, italic) = key;
        string[] forms = italic ? [$"{font.Weight}Italic", font.IsHeavy ? "BoldItalic" : "Italic"] : [font.Weight];
        var files = forms.Select(form => Path.Combine(AppContext.BaseDirectory, "Fonts", $"{font.Family}-{form}.ttf"));
        return files.FirstOrDefault(File.Exists) is { } file
            ? new FontFace(SKTypeface.FromFile(file))
            : OfSystem(SKTypeface.FromFamilyName(font.Family, Style(font.IsHeavy, italic)));
    }

    private static FontFace? Match((int Character, bool Bold, bool Italic, string Language) key) =>
        SKFontManager.Default.MatchCharacter(null, Style(key.Bold, key.Italic), key.Language == "" ? null : [key.Language], key.Character) is { } typeface
            ? OfSystem(typeface)
            : null;

    private static FontFace OfSystem(SKTypeface typeface)
    {
        var style = typeface.FontStyle;
        return OfTheSystem.GetOrAdd($"{typeface.FamilyName} {style.Weight} {style.Slant}", _ => new FontFace(typeface));
    }

    private static SKFontStyle Style(bool bold, bool italic) => (bold, italic) switch
    {
        (true, true) => SKFontStyle.BoldItalic,
        (true, false) => SKFontStyle.Bold,
        (false, true) => SKFontStyle.Italic,
        _ => SKFontStyle.Normal,
    };
}
