using System.Globalization;
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Leaderboards;
using Kivo.Leaderboards.Models;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Social;

public sealed class HighscoreTests() : ClientTest(Hosts.Highscores)
{
    private ILeaderboardService Scores => Root.leaderboardService;

    [Fact]
    public void AScoreCarriesItsCheckSumWhateverTheCulture()
    {
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        Assert.Null(Await(Scores.GetMyHighscore(ScoreType.Global)));
        Skip(new DateTime(2040, 1, 2, 3, 4, 35, 700) - World.Clock.UtcNow);
        LogIn();

        var best = Await(Scores.SubmitScore(5_000_000_000, ScoreType.Regional))!;

        Assert.Equal(
            [
                $"GET api/v1/highscores/{Ada.Id}?game=Pivra",
                """POST api/v1/highscores {"Game":"Pivra","Score":5000000000,"Culture":"en-US","Created":"01/02/2040 03:04:05"}""",
                $"GET api/v1/highscores/{Ada.Id}?game=Pivra&culture=en-US",
            ],
            Asked);
        Assert.Equal("CjwzwmzPgGDL47HHi2QSRReHI0TLtDOoTtmWXZpVy8Q=", Calls(Hosts.Highscores)[1].Headers["x-kivo-highscore"]);
        Assert.Equal((5_000_000_000, 1, Guid.Parse(Ada.Id), "en-US"), (best.Value, best.Position, best.UserId, best.Culture!.Name));

        Settings<KivoFixedSettingsInstaller>().leaderboardSettings.Salt = "another salt";
        Assert.Equal(403, Rejection<CoreNetworkException>(Scores.SubmitScore(1, ScoreType.Global)).Response.Status);
    }

    [Fact]
    public void RangesAreAmongAllOrAmongFriends()
    {
        Await(Scores.SubmitScore(10, ScoreType.Global));
        var bo = LogIn("Bo");
        Await(Scores.SubmitScore(30, ScoreType.Global));
        var cy = LogIn("Cy");
        Await(Scores.SubmitScore(20, ScoreType.Global));
        Await(Root.friendsListService.RemoveFriend(bo.Id));

        Assert.Equal("Cy Ada", Names(Await(Scores.GetRange(ScoreType.Global, 1, 10))));
        Assert.Equal("Bo", Names(Await(Scores.GetRange(ScoreType.Regional, 0, 1))));
        Assert.Equal("Cy Ada", Names(Await(Scores.GetRange(ScoreType.Friends, 0, 10))));
        Assert.Equal("Bo Cy Ada", Names(Await(Scores.GetCloseRange(ScoreType.Global))));
        Assert.Equal([true, false], Await(Scores.GetCloseRange(Guid.Empty, ScoreType.Friends)).Select(score => score.IsCurrentUser));
        Assert.Equal(
            [
                "GET api/v1/highscores/?from=1&count=10&Game=Pivra",
                "GET api/v1/highscores/?from=0&count=1&Game=Pivra&culture=en-US",
                $$"""POST api/v1/highscores/friends {"Game":"Pivra","Culture":"en-US","UserId":"{{cy.Id}}","FriendsUserIds":["{{Ada.Id}}"],"From":0,"Count":10}""",
                $"GET api/v1/highscores/closerange/{cy.Id}?Game=Pivra",
                $$"""POST api/v1/highscores/closerange/friends {"Game":"Pivra","Culture":null,"UserId":"{{cy.Id}}","FriendsUserIds":["{{Ada.Id}}"],"From":0,"Count":0}""",
            ],
            Asked.TakeLast(5));
    }

    [Fact]
    public void NothingIsAskedWithoutFriendsWithoutTheirListOrWithoutAUser()
    {
        Assert.Empty(Await(Scores.GetRange(ScoreType.Friends, 0, 10)));
        Server.Faults.Add(Hosts.Friends, Fault.Nonsense);
        Rejection<CoreNetworkException>(Scores.GetCloseRange(ScoreType.Friends));
        Await(Id.Logout());
        Assert.Equal("User is not loggedin!", Rejection<KivoIDAuthenticationException>(Scores.SubmitScore(1, ScoreType.Global)).Message);

        Assert.Empty(Asked);
        Assert.Empty(Await(Scores.GetRange(ScoreType.Global, 0, 10)));
    }

    private static string Names(IEnumerable<Score> scores) => string.Join(' ', scores.Select(score => score.DisplayName));
}
