/*
 * Holds a switch for each of six services, all on unless the resource that ResourcesManager loads
 * says otherwise.
 */
namespace Kivo.Core.Configuration;

public sealed class ServicesConfiguration
{
    public bool useLoginService { get; set; } = true;

    public bool useFriendsService { get; set; } = true;

    public bool useLeaderboardsService { get; set; } = true;

    public bool useProximityService { get; set; } = true;

    public bool useAvatarInventoryService { get; set; } = true;

    public bool useAvatarDownloadService { get; set; } = true;
}
