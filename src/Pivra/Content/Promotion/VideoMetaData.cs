namespace Pivra;

public sealed class VideoMetaData
{
    public string? Id { get; set; }

    public string? Title { get; set; }

    public string? Key { get; set; }

    /// <summary>"building tips" marks one that ships with the app.</summary>
    public string? Type { get; set; }

    /// <summary>A whole number, or empty.</summary>
    public string? LengthInSeconds { get; set; }
}
