namespace Tovmark.Kivo.CoreSDK;

// How the content service describes an app. The names of the fields are its keys.

public sealed class ApplicationSource
{
    public string? ageFrom, ageTo;
    public ApplicationAvailability? availability;
    public ApplicationChannel[]? channels;
    public ApplicationCharacter[]? characters;
    public ApplicationClassification[]? classification;
    public string? contentLanguage, description, id, language;
    public ApplicationMedia? media;
    public string? name, shortDescription, template;
    public ApplicationTheme? theme;
    public string? title, updated;
    public ApplicationPlatform[]? platforms;
    public ApplicationTrailer[]? trailers;
    public ApplicationGenre[]? genres;
    public string? legalLines;
    public ApplicationTag[]? tags;
    public double rankingScore;
    public int totalLikes, totalComments;
    public ApplicationTheme[]? themes;
}

public sealed class ApplicationPlatform
{
    public string? appId, appleId, id, minimumOperatingSystemVersion, name;
    public ApplicationPlatformLogo? platformLogo;
    public ApplicationMedia.Media[]? screenshots;
    public ApplicationTrailer[]? trailers;
    public string? minimumOperatingSystemVersionAndroidPhone;

    public override string ToString() => $"{name} ({id})";
}

public sealed class ApplicationTrailer
{
    public string? contentLanguage, description, invariantId, language;
    public ApplicationMedia.Media? media;
    public string? name, template, title, type;
}

public sealed class ApplicationMedia
{
    public Media? image, thumbnail;

    public sealed class Media
    {
        public string? alt, height, url, width;
    }
}

public sealed class ApplicationPlatformLogo
{
    public ApplicationPlatformLink? link;
    public ApplicationMedia.Media? logo;
    public string? title;
}

public sealed class ApplicationPlatformLink
{
    public string? alternateText, anchor, text, url;
}

public sealed class ApplicationChannel
{
    public string? contentLanguage, language, name, template, title;
}

public class ApplicationCharacter
{
    public string? contentLanguage, description, language;
    public ApplicationMedia? media;
    public string? name, template, title;
}

public sealed class ApplicationClassification
{
    public string? contentLanguage, language;
    public ApplicationMedia? media;
    public string? name, template, title;
}

public sealed class ApplicationTheme : ApplicationCharacter
{
    public ApplicationMedia.Media? bannerImage;
}

public sealed class ApplicationGenre
{
    public string? synonyms, title;
}

public sealed class ApplicationTag
{
    public string? description, language, title;
}

public sealed class ApplicationAvailability
{
    public string? end, start;
}
