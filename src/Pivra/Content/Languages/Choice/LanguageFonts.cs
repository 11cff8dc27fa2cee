using System.Globalization;

namespace Pivra.Localization;

/// <summary>Knows which languages this device can show. Those that it can't would be rows of crossed boxes.</summary>
public static class LanguageFonts
{
    /// <summary>How the sentence about missing ones begins.</summary>
    public const string Complaint = "No font here has the characters of ";

    /// <summary>Brings the characters of China, Taiwan, Hong Kong, Japan and Korea, the only ones that the program doesn't bring.</summary>
    private static readonly string Remedy = OperatingSystem.IsLinux() ? " The package fonts-noto-cjk brings one." : "";

    public static bool CanShow(CultureInfo culture) => App.World.Platform.CanDraw(LanguageSelectionToggle.GetDisplayName(culture));

    /// <summary>Tells which languages can't be shown, and what brings their font; null when all can.</summary>
    public static string? DescribeMissing()
    {
        var missing = LocalizationUtilities.GetSupportedLanguages().Select(CultureInfo.GetCultureInfo).Where(culture => !CanShow(culture)).Select(culture => culture.EnglishName.Split(" (")[0]).Distinct().ToList();
        return missing.Count == 0 ? null : $"{Complaint}{string.Join(", ", missing)}, so the settings don't offer them.{Remedy}";
    }
}
