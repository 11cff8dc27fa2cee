namespace Kivo.Social;

/// <summary>The body that asks for ranks among a user and their friends.</summary>
public sealed record FriendsHighscoreRequest(string? Game, string? Culture, string? UserId, string[] FriendsUserIds, int From, int Count);
