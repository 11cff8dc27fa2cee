using Kivo.Core.Promises;

namespace Kivo.Like;

/// <summary>Nothing is rejected: a failure resolves with null.</summary>
public interface ILikeService
{
    /// <exception cref="InvalidOperationException">There is no user's profile.</exception>
    Promise<LikeInfo?> LikeItem(string objectId, bool like);

    Promise<LikeInfo?> WasItemLikedByUser(string objectId);
}
