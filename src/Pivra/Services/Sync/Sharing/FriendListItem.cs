using Kivo.Social;

namespace Pivra.Services.Sync;

/// <summary>A friend to tick in the share panel.</summary>
public sealed class FriendListItem : FriendPortrait
{
    [Authored]
    public Toggle Toggle { get; set; } = null!;

    public void Setup(FriendModel friendModel) => Portray(friendModel);
}
