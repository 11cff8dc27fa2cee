namespace Kivo.Sync;

/// <summary>A page of those with whom a project is shared.</summary>
/// <param name="nextKey">Asks for the next page; none on the last.</param>
public sealed record FriendShareListModel(List<FriendShareModel>? data, string? nextKey);
