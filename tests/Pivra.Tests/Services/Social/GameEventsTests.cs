using Kivo.Core.GameEvents;
using Kivo.Core.Network;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class GameEventsTests() : ClientTest(Hosts.GameEvents)
{
    private static readonly GameEventModel Built = new(new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc), "Pivra", "ModelBuilt", "cat", null, "3");

    [Fact]
    public void AnEventIsPostedAndEarnsItsBadge()
    {
        Assert.False(HasBadge());
        Await(Root.gameEventService.UploadGameEvent(Built)!);

        Assert.Equal(
            """POST GameEvents {"EventDate":"2030-01-02T03:04:05Z","Experience":"Pivra","ActionName":"ModelBuilt","Data":{"additionalProp1":"cat","additionalProp2":null,"additionalProp3":"3"}}""",
            Asked.Single());
        Assert.True(HasBadge());
    }

    [Fact]
    public void AFailureIsRejectedAndNoEventIsNoRequest()
    {
        Assert.Null(Root.gameEventService.UploadGameEvent(null));
        Break();
        Assert.Equal(500, Rejection<CoreNetworkException>(Root.gameEventService.UploadGameEvent(Built)!).Response.Status);
    }

    private bool HasBadge() => Await(Root.rewardsService.GetRewards("en-US", null))!.data!.Single(reward => reward.rewardTemplateName == "builder").rewarded;
}
