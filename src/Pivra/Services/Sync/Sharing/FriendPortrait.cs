using Halix;
using Kivo.Logger;
using Kivo.Social;

namespace Pivra.Services.Sync;

/// <summary>Shows a friend by name and avatar. The picture that it was built with stays until the avatar has come.</summary>
public abstract class FriendPortrait : UiComponent
{
    private static readonly ILog Logger = LogManager.GetLogger<FriendPortrait>();

    [Authored]
    public Image Avatar { get; set; } = null!;

    [Authored]
    public Label NickName { get; set; } = null!;

    public string UserId { get; private set; } = "";

    protected void Portray(FriendModel friend)
    {
        (UserId, NickName.Text) = (friend.UserId, friend.DisplayName ?? "");
        KivoIntegrationHandler.OnInitializationComplete += facade => facade.GetAvatar(friend.UserId, reply =>
        {
            if (reply.Avatar is null)
                Logger.Warn("Could not fetch avatar!");
            else if (Avatar.IsAlive())
                (Avatar.OverrideSprite, Avatar.Color) = (SpriteUtility.CreateSprite(reply.Avatar), Color.White);
        });
    }
}
