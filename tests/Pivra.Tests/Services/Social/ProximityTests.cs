using Engine.Drawing;
using Kivo.Core.Network;
using Kivo.ProximityService;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class ProximityTests() : ClientTest(Hosts.Proximity)
{
    private IProximityService Proximity => Root.proximityService;

    [Fact]
    public void ATokenGoesByItsPictureToAnotherUserAndConnectsTheTwo()
    {
        var token = Await(Proximity.GetToken()).token!;
        var picture = (PixelTexture)Await(Proximity.GetQrCode(token));
        Await(Proximity.GetStatus(token));

        LogIn("Bo");
        Await(Proximity.VerifyToken(ScanTests.Read(picture)!));
        var again = Rejection<CoreNetworkException>(Proximity.VerifyToken(token));
        var friend = Await(Proximity.GetConnections(null)).Friends!.Single();
        Await(Proximity.DeleteConnection(friend.ProximityConnectionId!));

        Assert.Empty(Await(Proximity.GetConnections("0")).Friends!);
        Assert.Equal((Ada.Id, "Ada", true), (friend.UserId, friend.DisplayName, friend.ProximityConnected));
        Assert.Equal((true, false), (Proximity.IsAlreadyFriend(again), Proximity.IsTokenExpired(again)));
        Assert.Equal(
            [
                "GET api/v1/token?experience=pivra",
                $"GET api/v1/token-qr/{token}?experience=pivra",
                $"GET api/v1/token/status/{token}",
                $$"""POST api/v1/token/verify/{{token}}?experience=pivra {"experience":"pivra"}""",
                "GET api/v1/connection/list?experience=pivra",
                $"DELETE api/v1/connection/{friend.ProximityConnectionId}",
                "GET api/v1/connection/list?experience=pivra&nextBatch=0",
            ],
            Asked.Distinct());
    }

    [Fact]
    public void AScannedTextStaysOneStepOfThePathAndIsRefusedAsExpired()
    {
        var refusal = Rejection<CoreNetworkException>(Proximity.VerifyToken("../../connection/1?"));

        Assert.StartsWith("POST api/v1/token/verify/..%2F..%2Fconnection%2F1%3F?", Asked.Single());
        Assert.Equal((false, true), (Proximity.IsAlreadyFriend(refusal), Proximity.IsTokenExpired(refusal)));
    }

    [Fact]
    public void APictureThatIsNoneLeavesOnePixelButAnAnswerWithoutOneFails()
    {
        Assert.Equal(1, Answered(200, """{"token": "AAAA"}""", () => Proximity.GetQrCode("a")).Width);
        Assert.Throws<FormatException>(() => Answered(200, """{"token": "?"}""", () => Proximity.GetQrCode("a")));
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => Answered(200, "{}", () => Proximity.GetQrCode("a")));
    }
}
