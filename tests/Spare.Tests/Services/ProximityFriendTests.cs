using Kivo.Core.UI;
using Kivo.Social;
using Pivra.Tests.Services.Windows;

namespace Spare.Tests.Services;

public sealed class ProximityFriendTests : WindowTest
{
    [Fact]
    public void TheProximityPopupEndsTheConnection()
    {
        StandIns.Accounts.Add("Ada");
        LogIn();
        OpenWindow();
        var token = Await(Root.proximityService.GetToken()).token!;
        LogIn("Bo");
        Await(Root.proximityService.VerifyToken(token));
        FriendModel friend = Await(Root.proximityService.GetConnections(null)).Friends!.Single();

        var removal = The<FriendsFragment>().RemoveFriendPopup;
        var popup = removal.Object.AddComponent<RemoveProximityFriendPopup>(made =>
        {
            (made.CloseButton, made.ConfirmButton, made.CancelButton) = (removal.CloseButton, removal.ConfirmButton, removal.CancelButton);
            (made.AvatarImage, made.UserName) = (removal.AvatarImage, removal.UserName);
        });
        popup.SetContext(The<UIManager>());
        var heard = "";
        popup.Show(friend, null, () => heard += "done", () => heard += "failed", null);
        popup.Unfriend();
        Rest();

        Assert.Equal("done", heard);
        Assert.Empty(Await(Root.proximityService.GetConnections("0")).Friends!);
    }
}
