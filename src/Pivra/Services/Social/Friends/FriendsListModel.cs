namespace Kivo.Social;

/// <summary>The first page of a list. No other is ever asked for.</summary>
public sealed record FriendsListModel(List<FriendModel>? Items, string? Offset, int PageSize, string? NextBatch);
