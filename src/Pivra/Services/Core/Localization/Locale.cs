namespace Kivo.Core.Localization;

/// <summary>A language as it is spoken in a region. These two alone decide whether locales are equal.</summary>
public readonly record struct Locale
{
    /// <param name="locale">Such as "en-US", "de_de" or "zh-Hans_CN@calendar=buddhist".</param>
    /// <exception cref="ArgumentException">It is none.</exception>
    public Locale(string? locale, string displayName = "", Sprite? flag = null)
    {
        if (string.IsNullOrEmpty(locale))
            throw new ArgumentException("The provided locale string was null or empty.");
        if (LocaleUtils.Pattern().Match(locale) is not { Success: true, Groups: var parts })
            throw new ArgumentException($"The locale '{locale}' could not be interpreted as a valid locale");

        Language = (parts[1].Value + (parts[2].Length > 0 ? "_" + parts[2].Value[..^1] : "")).ToLowerInvariant();
        Region = parts[3].Value.ToUpperInvariant();
        FullLocale = $"{Language}_{Region}";
        Calendar = parts[5].Success ? parts[5].Value : null;
        DisplayName = displayName.Length > 0 ? char.ToUpperInvariant(displayName[0]) + displayName[1..] : "";
        Flag = flag;
    }

    /// <summary>In lower case, with its script where it has one: "en", "zh_hans".</summary>
    public string Language { get => field ?? ""; }

    public string Region { get => field ?? ""; }

    /// <summary>"en_US"; empty for the default value.</summary>
    public string FullLocale { get => field ?? ""; }

    public string DisplayName { get => field ?? ""; }

    public string? Calendar { get; }

    public Sprite? Flag { get; }

    public string Name => DisplayName;

    /// <summary>"en-US": the culture that requests send.</summary>
    public string SiteCoreLocale => FullLocale.Replace('_', '-');

    public bool Equals(Locale other) => FullLocale == other.FullLocale;

    public override int GetHashCode() => FullLocale.GetHashCode();

    public override string ToString() => $"{DisplayName} ({FullLocale})";
}
