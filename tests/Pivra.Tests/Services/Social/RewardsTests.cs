using Kivo.Accounts;
using Kivo.Social;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class RewardsTests() : ClientTest(Hosts.Rewards)
{
    private IUserRewardsService Rewards => Root.rewardsService;

    [Fact]
    public void RewardsAndTheirTemplatesComeInTheLocaleWithPictures()
    {
        var welcome = Await(Rewards.GetRewards("Deutsch (DE/AT)", ""))!.data![0];
        Await(Rewards.GetRewards("en-US", "1&2"));
        var coder = Await(Rewards.GetRewardTemplates("en-US"))!.data!.Single(template => template.name == "coder");

        Assert.Equal(["GET Deutsch%20%28DE%2FAT%29/api/v1/rewards", "GET en-US/api/v1/rewards?timestamp=1%262", "GET en-US/api/v1/reward-templates"], Asked);
        Assert.Equal((true, "Pivra", "Willkommen"), (welcome.rewarded, welcome.experience, welcome.rewardData!.title));
        Assert.Equal((10, "ProgramRun"), (coder.criteria!.count, coder.criteria.fieldCondition!.actionType));
        Assert.NotNull(Await(Root.SpriteCache.GetCachedSprite(Rewards.BasePath + welcome.rewardData.iconUrl)));
    }

    [Fact]
    [MayLog("UserRewardsService")]
    public void AFailureGivesNothingAndOnlyALoggedOutCallIsRejected()
    {
        Assert.Null(Answered(200, "<html>", () => Rewards.GetRewardTemplates("en-US")));
        Assert.Null(Answered(500, "", () => Rewards.GetRewards("en-US", null)));
        AssertLogged("Exception : 500");

        Await(Id.Logout());
        Assert.Equal("User is not authenticated", Rejection<KivoIDAuthenticationException>(Rewards.GetRewards("en-US", null)).Message);
        Assert.Equal(2, Asked.Count());
    }
}
