/*
 * Fetches avatar pictures as textures from the endpoint that the application configuration calls
 * "avatarservice". A batch is one FetchAvatar per id, joined into a single promise.
 */
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.Social;

public sealed class AvatarService(INetworkManager networkManager, ConfigurationManager configurationManager) : IAvatarService
{
    public Promise<IEnumerable<Texture>> FetchAvatarBatch(IEnumerable<string> userGuids, AvatarImageType avatarType) =>
        Promise.All([.. userGuids.Select(userGuid => FetchAvatar(userGuid, avatarType))]);

    public Promise<Texture> FetchAvatar(string userGuid, AvatarImageType avatarType)
    {
        // A missing endpoint throws out of the call itself instead of rejecting the promise.
        var service = configurationManager.applicationConfiguration.Endpoint("avatarservice")
            ?? throw new KeyNotFoundException("The application configuration has no endpoint 'avatarservice'.");
        // Nothing puts a slash after the endpoint, so its configured text must end in one.
        return networkManager.HTTPService.GetTexture(WebAddress.Parse($"{service}api/v3/avatar/{WebAddress.Segment(userGuid)}/{avatarType}"))
            .Select(answer => answer.Data as Texture ?? throw new InvalidDataException("Data from avatar service was null"));
    }
}
