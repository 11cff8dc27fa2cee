using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.ProximityService;

/// <summary>Makes friends of two users who pass a token from one device to the other.</summary>
public interface IProximityService
{
    Promise<TokenModel> GetToken();

    /// <summary>The texture has one pixel when the service's picture can't be read.</summary>
    Promise<Texture> GetQrCode(string token);

    /// <summary>Connects the user with the one whose token it is.</summary>
    Promise VerifyToken(string token);

    /// <summary>Resolves while the token is good.</summary>
    Promise GetStatus(string token);

    /// <param name="nextBatch">That of the last page; null for the first.</param>
    Promise<ProximityConnectionListModel> GetConnections(string? nextBatch);

    Promise DeleteConnection(string connectionId);

    /// <exception cref="Newtonsoft.Json.JsonException">The failure's body is no JSON object.</exception>
    bool IsTokenExpired(CoreNetworkException ex);

    /// <inheritdoc cref="IsTokenExpired"/>
    bool IsAlreadyFriend(CoreNetworkException ex);
}
