using System.Xml.Linq;
using Engine.Drawing;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Social;
using StandIns.Services;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Social;

public class FriendsAndAvatarsTests : AccountTest
{
    public FriendsAndAvatarsTests() => Start();

    private IFriendsListService Friends => Root.friendsListService;

    [Fact]
    public void AFriendshipIsEnded_AskedFor_RejectedAndAccepted()
    {
        var bo = StandIns.Accounts.Add("Bo");
        var ada = LogIn();
        Assert.Equal([(bo.Id, "Bo")], Await(Friends.GetFriends())!.Items!.Select(friend => (friend.UserId, friend.DisplayName)));

        Await(Friends.RemoveFriend(bo.Id));
        Await(Friends.RequestFriendship(bo.Id));
        Assert.Empty(Await(Friends.GetFriends())!.Items!);
        Assert.Equal(404, Rejection<CoreNetworkException>(Friends.AcceptFriendship(bo.Id)).Response.Status);

        LogIn("Bo");
        Assert.Equal(ada.Id, Assert.Single(Await(Friends.GetPendingFriends()).Items!).UserId);
        Await(Friends.RejectFriendship(ada.Id));
        Await(Friends.RequestFriendship(ada.Id));

        LogIn();
        Await(Friends.AcceptFriendship(bo.Id));
        Assert.Single(Await(Friends.GetFriends())!.Items!);
    }

    [Fact]
    public void WithoutAUserNothingIsSent_AndWithOneOnlyTheFriendsListSwallowsAFailure()
    {
        Assert.Equal("User is not loggedin!", Friends.GetFriends().Error?.Message);
        Rejection<CoreNetworkException>(Friends.RemoveFriend("x"));
        Assert.Empty(Calls(Hosts.Friends));

        LogIn();
        Server.Faults.Add(Hosts.Friends, Fault.Nonsense);
        Assert.Null(Await(Friends.GetFriends()));
        Rejection<Newtonsoft.Json.JsonException>(Friends.GetPendingFriends());

        Await(Friends.AcceptFriendship("../a?b"));
        Assert.EndsWith("/friends/..%2Fa%3Fb/accept", Calls(Hosts.Friends)[^1].Url);
    }

    [Fact]
    public void AConfigurationWithoutTheSearchKeyIsNoneForFriends()
    {
        var document = ConfigurationService.Document("en-US");
        document["configuration"]!["customvalues"]!.AsObject().Remove("searchkey");

        Assert.Throws<ConfigurationParsingException>(() => new ApplicationConfiguration(document.ToJsonString()).GetFriendsList());
    }

    [Fact]
    public void TheSearchTakesAnyName()
    {
        var odd = StandIns.Accounts.Add("The \"R\\2\"");
        StandIns.Accounts.Add("Bo");

        Assert.Equal([new UserResultModel(odd.Id, odd.Name)], Await(Friends.GetUserResults("\"r\\2")));
        Assert.Empty(Await(Friends.GetUserResults("nobody")));
    }

    [Fact]
    public void ABatchOfAvatarsKeepsItsOrder_AndFailsAsAWhole()
    {
        var (ada, bo) = (StandIns.Accounts.Add("Ada").Id, StandIns.Accounts.Add("Bo").Id);
        Server.Faults.Add(ada, Fault.Slow(TimeSpan.FromSeconds(1)), times: 1);

        var both = Await(Root.avatarService.FetchAvatarBatch([ada, bo], AvatarImageType.Head));

        Assert.Equal<Texture>([Await(Root.avatarService.FetchAvatar(ada, AvatarImageType.Head)), Await(Root.avatarService.FetchAvatar(bo, AvatarImageType.Head))], both);
        Assert.Empty(Root.avatarService.FetchAvatarBatch([], AvatarImageType.Head).GetResult());
        Rejection<CoreNetworkException>(Root.avatarService.FetchAvatarBatch([ada, "nobody"], AvatarImageType.Large));
    }

    [Fact]
    public void TheInventoryAnswersEmptyWithoutAUser_AndWritesAnOutfitAsXml()
    {
        var inventory = Root.avatarInventoryService;
        var bo = StandIns.Accounts.Add("Bo");
        Assert.Equal(("", null), (Await(inventory.GetItemsList()), Await(inventory.GetUser(bo.Id)).items));

        LogIn();
        Assert.StartsWith("<ArrayOfItem>", Await(inventory.GetItemsList()));
        Assert.StartsWith("<Outfit>", Await(inventory.GetActiveOutfit()));
        var item = XElement.Parse(Await(inventory.GetUser(bo.Id)).ItemXml()).Elements().First();
        Assert.Equal(
            "FigureType Id IsExternalIp ItemAssetsBundle Name Public SlotType SupportedIn Theme UnlockDate Images UnlockDate",
            string.Join(' ', item.Elements().Select(member => member.Name.LocalName)));
        Assert.Equal(["True", "Top", "android"], item.Elements().Skip(5).Take(3).Select(member => member.Value));
    }
}
