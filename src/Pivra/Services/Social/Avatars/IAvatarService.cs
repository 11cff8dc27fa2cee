using Kivo.Core.Promises;

namespace Kivo.Social;

/// <summary>Pictures may come out of the cache, and so be shared: don't destroy them.</summary>
public interface IAvatarService
{
    /// <summary>In the order of the ids. One that fails rejects them all.</summary>
    Promise<IEnumerable<Texture>> FetchAvatarBatch(IEnumerable<string> userGuids, AvatarImageType avatarType);

    Promise<Texture> FetchAvatar(string userGuid, AvatarImageType avatarType);
}
