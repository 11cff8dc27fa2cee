namespace StandIns.Services.Social;

/// <param name="From">Who has asked.</param>
/// <param name="ConnectionId">Only of one that was made by passing a token.</param>
internal sealed record Friendship(string From, string To, bool IsAccepted, DateTime Updated, string? ConnectionId = null)
{
    /// <summary>Null when the user has no part in it.</summary>
    public string? OtherThan(string user) => user == From ? To : user == To ? From : null;
}
