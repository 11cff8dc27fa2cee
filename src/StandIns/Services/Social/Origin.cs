namespace StandIns.Services.Social;

/// <summary>What an app tells of itself when it begins an album or a video.</summary>
internal sealed record Origin(string? Culture, string[]? Experiences, string[]? SystemTags);
