using Kivo.Core.Promises;
using Kivo.ProximityService;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Ends a friendship that was made by passing a token.</summary>
public sealed class RemoveProximityFriendPopup : RemoveFriendPopupBase
{
    protected override Promise Remove(FriendModel model) => model is ProximityConnectionModel { ProximityConnectionId: { } id }
        ? KivoRoot.Instance!.proximityService.DeleteConnection(id)
        : throw new ArgumentException("This friend has no proximity connection: use RemoveFriendPopup.");
}
