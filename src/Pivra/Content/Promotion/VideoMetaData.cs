namespace Tovmark.Kivo.CoreSDK;

public sealed class VideoMetaData
{
    /// <summary>The <see cref="Type"/> of videos that ship with the app.</summary>
    public const string BuildingTips = "building tips";

    public string? Id, Title, Key, TrackingId, Type, TypeTitle, Description, EntryDate, ExitDate, AgeFrom, AgeTo;
    public string? ThemeId, Theme, ThemeTitle, SubThemeId, Characters, PrimaryImageUrl, ThumbnailUrl, SitecorePath;

    /// <summary>The thumbnail of a video that ships: an address, or a path below the streaming assets.</summary>
    public string? ImageLargeProcessed;

    public string? ThumbnailProcessed, VideoFileId, VideoVersion, SubFileId, ForceSubtitles, SeasonTitle, Season, Episode, Part;
    public string? RequiresReadingSkills, ContentLanguage;

    /// <summary>A whole number, or empty.</summary>
    public string? LengthInSeconds;

    public string? ProcessingLanguage, NetstoragePath;
    public bool IsGeoBlocked;
    public string[]? AllowedCountries;
}
