/*
 * Describes one friend in a FriendShareListModel; each text may be null.
 */
namespace Kivo.Sync;

public sealed record FriendShareModel(string? Status, string? DisplayName, string? UserId);
