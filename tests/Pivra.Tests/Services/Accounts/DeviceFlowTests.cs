/*
 * Checks the login that is started here and confirmed in a browser elsewhere. A test fetches the
 * codes, lets Wait begin the polling, and steps the World so that the token endpoint is asked
 * again and again. The outcomes gather in heard, while the server's faults and recorded calls show
 * what went over the wire.
 */
using Engine.Web;
using Kivo.Accounts;
using StandIns.Services.Accounts;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Accounts;

public sealed class DeviceFlowTests : AccountTest
{
    /// <summary>
    /// Gets one entry for each time the callback is called, so it also shows an outcome told twice.
    /// </summary>
    private readonly List<(LoginPollingResult Outcome, ExternalLoginResult? Tokens)> heard = [];

    public DeviceFlowTests() => Start();

    private IDeviceFlowService Flow => Root.deviceFlowService;

    [Fact]
    public void ALoginThatIsConfirmedElsewhereLeadsFromTheCodeToTheProfile()
    {
        var info = Await(Flow.GetExternalLoginURL())!;
        Wait(info);
        World.StepSeconds(11);
        // Three polls went unanswered within eleven seconds, and an open login isn't reported. The
        // fourth poll, after the confirmation, brings the tokens and is the last.
        Assert.Equal((3, 0), (Calls(AccountDocuments.Token).Count, heard.Count));

        World.Browser.Open(info.VerificationUriComplete);
        Assert.IsType<LoginPage>(Tab.Page).Create("Ada", true);
        World.StepSeconds(11);
        var (outcome, tokens) = Assert.Single(heard);
        // The flow just hands the tokens over. The user is logged in once they are passed on here.
        Id.LoginFromDeviceFlow(new AuthenticationModel(tokens!.IDToken, tokens.AccessToken, tokens.RefreshToken, tokens.ExpiresIn, tokens.TokenType));
        World.StepUntil(() => Id.IsAuthenticated);

        Assert.Equal((LoginPollingResult.Confirmed, "Ada"), (outcome, Root.profileService.UserProfile!.DisplayName));
        Assert.Equal("client_id=BhywsmXnxgXgjqxi&scope=openid%20profile%20offline_access", Calls(AccountDocuments.DeviceAuthorization).Single().BodyText);
        Assert.Equal(4, Calls(AccountDocuments.Token).Count);
        Assert.DoesNotContain(Logged, line => line.Contains(info.DeviceCode) || line.Contains(tokens.AccessToken!));
    }

    [Fact]
    public void TokensThatComeAfterTheTimeOutAreNotTold()
    {
        var info = Await(Flow.GetExternalLoginURL())!;
        World.Browser.Open(info.VerificationUriComplete);
        Assert.IsType<LoginPage>(Tab.Page).Create("Ada", true);
        // The tokens take four seconds but the code expires after three, so they arrive when the
        // time-out has already been told. Six seconds cover both.
        Server.Faults.Add(AccountDocuments.Token, Fault.LateAnswer(TimeSpan.FromSeconds(4)));

        Wait(info with { ExpiresIn = 3 });
        World.StepSeconds(6);

        Assert.Equal([(LoginPollingResult.TimedOut, null)], heard);
    }

    /// <summary>
    /// Of two cookies with the same name the first counts, and "a%2Bb" is decoded to "a+b". Without
    /// the cookie the header is sent empty.
    /// </summary>
    [Theory]
    [InlineData("other=1;  XSRF-TOKEN=a%2Bb; XSRF-TOKEN=c", "a+b")]
    [InlineData("other=1", "")]
    public void TheXsrfTokenComesFromTheCookieEveryTime(string cookie, string token)
    {
        // The answer may be cached for 600 seconds, yet the second query must carry the token as
        // well.
        Server.Faults.Add("/xsrf", Fault.Instead(_ => Answers.Text("").With("Set-Cookie", cookie).With("Cache-Control", "max-age=600")));
        // An answer without an ID token counts as no result, hence the null from both queries.
        Server.Faults.Add(AccountDocuments.Token, Fault.Instead(_ => new WebAnswer(200, """{"access_token": "but no ID token"}""")));
        var info = Await(Flow.GetExternalLoginURL())!;

        Assert.Null(Await(Flow.QueryExternalLoginStatus(info)));
        Assert.Null(Await(Flow.QueryExternalLoginStatus(info)));
        Assert.Equal([token, token], Calls(AccountDocuments.Token).Select(call => call.Headers["X-XSRF-TOKEN"]));
    }

    [Fact]
    public void AFailedBeginningGivesNoCodes()
    {
        // An answer that makes no sense ends in null and a line in the log, and no exception
        // reaches the caller.
        Server.Faults.Add(AccountDocuments.DeviceAuthorization, Fault.Nonsense);

        Assert.Null(Await(Flow.GetExternalLoginURL()));
        Assert.Contains(Logged, line => line.StartsWith("Exception in DeviceFlowService.GetExternalLoginURL : "));
    }

    private void Wait(ExternalLoginURLInfo info) => Flow.WaitForExternalLogin(Root, info, (outcome, tokens) => heard.Add((outcome, tokens)));
}
