/*
 * Adds to a friend the proximity flag and the id by which the connection is deleted.
 */
using Kivo.Social;

namespace Kivo.ProximityService;

public sealed class ProximityConnectionModel : FriendModel
{
    public bool ProximityConnected { get; init; }

    /// <summary>What <see cref="IProximityService.DeleteConnection"/> takes.</summary>
    public string? ProximityConnectionId { get; init; }
}
