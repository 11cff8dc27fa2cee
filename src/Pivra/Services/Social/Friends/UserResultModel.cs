namespace Kivo.Social;

/// <summary>A user whom the search has found.</summary>
public sealed record UserResultModel(string? PublicUserId, string? DisplayName);
