/*
 * Tests how a session is saved, restored, refreshed and ended, including when a network, a server
 * or a disk fails on the way. The constructor starts the app and logs Ada in, so each test begins
 * with a valid session and one token request already made. Most then spoil something through
 * Server, send a request with AskAsUser or act on Root.session, and compare the state in memory
 * with OnDisk. Counting the calls to the server shows whether a refresh or a repeated request took
 * place.
 */
using System.Text.Json.Nodes;
using Engine.Preferences;
using Kivo.Accounts;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using StandIns.Services;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Accounts;

public class SessionTests : AccountTest
{
    private const string StorageKey = "KivoIDAuthData";

    public SessionTests()
    {
        Start();
        LogIn();
    }

    /// <summary>
    /// Opens the store anew at each reading, so it shows what was really saved and not what the app
    /// still holds in memory.
    /// </summary>
    private string OnDisk => PreferenceStore.ProtectedIn(World.Folders).GetString(StorageKey);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AUserIsStillLoggedInAfterARestart(bool hasExpired)
    {
        if (hasExpired)
            Skip(TimeSpan.FromHours(2));
        Quit();
        // The scene is loaded by hand instead of through Start, so that the handler can be
        // attached before initialization has run.
        World.Scenes.LoadAdditive(Kivo.ServicesBlueprints.Scene);
        var heard = new List<bool>();
        Id.OnInitialized += () => heard.Add(Id.IsAuthenticated);

        World.Step(10);
        // Whoever subscribes after initialization is called at once, which gives the second entry.
        Id.OnInitialized += () => heard.Add(Id.IsAuthenticated);

        Assert.Equal([true, true], heard);
        // The constructor's login isn't counted after the quit. An expired access token costs one
        // refresh, a valid one none.
        Assert.Equal(hasExpired ? 1 : 0, Calls(AccountDocuments.Token).Count);
    }

    [Fact]
    public void AfterAStartWithoutANetworkTheUserComesBackWithALaterChangeOfFocus()
    {
        Server.Switches.NoNetwork = true;
        Restart();
        World.RaiseFocus(false);
        World.Step(10);
        // Without a network the user isn't authenticated but known to be out of reach, which
        // differs from being logged out.
        Assert.Equal((false, true), (Id.IsAuthenticated, Id.IsUserOutOfReach));

        Server.Switches.NoNetwork = false;
        World.RaiseFocus(true);
        World.Step(10);
        Assert.Equal((true, false), (Id.IsAuthenticated, Id.IsUserOutOfReach));
    }

    [Fact]
    public void AStoredSessionThatCantBeReadIsNone()
    {
        // JSON that breaks off in the middle must count as no session and must not stop the start.
        World.Secrets.SetString(StorageKey, "{\"access_to");
        Restart();

        Assert.False(Root.session.HasActiveSession());
    }

    [Fact]
    public void ARefusedRequestIsRenewedAndSentOnceMore_AndNoFurther()
    {
        Server.Switches.ExpireTokens();
        // Both requests are refused and share one refresh, but just the first is sent again, while
        // the second ends with its 401.
        var (first, second) = (AskAsUser(), AskAsUser());
        Await(first);
        Assert.Equal(401, Rejection<CoreNetworkException>(second).Response.Status);
        Assert.Contains(Root.session.AccessToken!, OnDisk);

        Server.Faults.Add(Hosts.Friends, Fault.Status(401));
        Rejection<CoreNetworkException>(AskAsUser());
        // The friends service sees two requests, one repeat, then a third request with its repeat:
        // five. Tokens are asked for at the login and at two refreshes: three. A 401 after a
        // successful refresh doesn't log the user out.
        Assert.Equal((5, 3, true), (Calls(Hosts.Friends).Count, Calls(AccountDocuments.Token).Count, Id.IsAuthenticated));
    }

    /// <summary>
    /// 400 and 401 mean that the refresh token is refused, which ends the session. 503 is a passing
    /// failure, and a 200 without tokens is no refusal either, so both keep the session.
    /// </summary>
    [Theory]
    [InlineData(400, false)]
    [InlineData(401, false)]
    [InlineData(503, true)]
    [InlineData(200, true)]
    public void OnlyARefusedRefreshLogsTheUserOut(int status, bool stays)
    {
        var unauthorized = 0;
        Root.authenticationProvider.ReceivedUnauthorized += () => unauthorized++;
        Server.Switches.ExpireTokens();
        Server.Faults.Add(AccountDocuments.Token, Fault.Instead(_ => Answers.Json(new { }, status)), times: 1);

        Assert.Equal(401, Rejection<CoreNetworkException>(AskAsUser()).Response.Status);

        Assert.Equal((1, stays, stays), (unauthorized, Id.IsAuthenticated, OnDisk.Length > 0));
        // The faulty answer was limited to one, so this refresh succeeds and proves that the kept
        // refresh token still works.
        if (stays)
            Await(AskAsUser());
    }

    [Fact]
    public void ARefreshTokenIsEscaped_AndKeptWhenNoNewOneComes()
    {
        // The token contains characters that would otherwise add a form field of their own: &
        // becomes %26, = becomes %3D and + becomes %2B.
        Root.session.SetAuthData(new AuthenticationModel("i", "a", "r&scope=all+", 1, "Bearer"));
        Server.Faults.Add(AccountDocuments.Token, Fault.Instead(_ => Answers.Json(new { access_token = "b" })));

        Await(Root.session.Refresh());

        Assert.Equal("client_id=pivra-app&grant_type=refresh_token&refresh_token=r%26scope%3Dall%2B", Calls(AccountDocuments.Token)[^1].BodyText);
        // The answer brought no refresh token, so the old one has to be saved along with the new
        // access token.
        Assert.Equal(("b", "r&scope=all+"), (Root.session.AccessToken, (string?)JsonNode.Parse(OnDisk)!["refresh_token"]));
    }

    [Fact]
    public void ASessionWithoutARefreshTokenEnds_AndItsUserIsTold()
    {
        Root.session.SetAuthData(new AuthenticationModel(null, "a", null, 1, "Bearer"));
        var before = Calls(AccountDocuments.Token).Count;

        Rejection<CoreNetworkException>(AskAsUser());

        // Without a refresh token there is nothing to ask for, so the number of token requests
        // stays the same and the session counts as expired.
        Assert.Equal((false, true, before), (Id.IsAuthenticated, Id.HasSessionExpired, Calls(AccountDocuments.Token).Count));
    }

    [Fact]
    public void ASessionCountsOnlyAtTheServiceThatGaveIt()
    {
        var ofAda = Root.session.AccessToken;
        Quit();
        // Everything stays the same except the issuer, so that alone must keep the saved session
        // from being used.
        Server.Faults.Add(AccountDocuments.Discovery, Fault.Instead(_ => Answers.Json(new
        {
            issuer = "https://account.other.example",
            jwks_uri = AccountDocuments.KeySet,
            authorization_endpoint = AccountDocuments.Authorize,
            token_endpoint = AccountDocuments.Token,
            userinfo_endpoint = AccountDocuments.UserInfo,
        })));
        Start();
        Assert.Equal((false, null), (Id.IsAuthenticated, Root.session.AccessToken));

        Restart();
        // The session was ignored and not erased, so it counts again once the usual issuer is
        // back.
        Assert.Equal((true, ofAda), (Id.IsAuthenticated, Root.session.AccessToken));
    }

    [Fact]
    public void AProfileOfAnotherUserIsRefused()
    {
        // The address is verified, so the foreign sub is the one reason to refuse this profile.
        Server.Faults.Add(AccountDocuments.UserInfo, Fault.Instead(_ => Answers.Json(new { sub = "another", email_verified = true })));

        Rejection<KivoIDAuthenticationException>(Root.profileService.Download());

        Assert.Equal("Ada", Root.profileService.UserProfile!.DisplayName);
    }

    [Fact]
    public void TwoRefreshesAtOnceSpendTheRefreshTokenOnce()
    {
        var before = Calls(AccountDocuments.Token).Count;

        // The second call is made while the first is still running and has to join it instead of
        // sending the refresh token again.
        Promise[] both = [Root.session.Refresh(), Root.session.Refresh()];
        Array.ForEach(both, Await);

        Assert.Equal((before + 1, true), (Calls(AccountDocuments.Token).Count, Id.IsAuthenticated));
    }

    [Fact]
    [MayLog("Session")]
    public void ALogoutHoldsAlsoWhenItCantBeSaved()
    {
        // A directory named like each file plus ".new" blocks the saving of that file.
        var obstacles = Directory.GetFiles(World.Folders.PersistentData).Select(file => Directory.CreateDirectory(file + ".new")).ToList();

        Await(Id.Logout());

        // The old data still on disk proves that saving failed, and yet the running app must count
        // as logged out.
        Assert.NotEmpty(OnDisk);
        Assert.Equal((false, null), (Id.IsAuthenticated, Root.profileService.UserProfile));
        obstacles.ForEach(obstacle => obstacle.Delete());
    }

    [Theory]
    [InlineData(200)]
    [InlineData(400)]
    public void ARefreshThatOutlastsItsUserLeavesTheNextOneAlone(int status)
    {
        Server.Switches.ExpireTokens();
        // Holds the answer back for five seconds, so Ada's refresh ends after Bo has logged in. It
        // applies once, which leaves Bo's own token request undelayed.
        Server.Faults.Add(AccountDocuments.Token, new Fault(async (call, handle) =>
        {
            await call.Delay(TimeSpan.FromSeconds(5));
            return status == 200 ? handle() : new(status);
        }), times: 1);
        var request = AskAsUser();
        // Lets the refresh get under way before the logout.
        World.Step(10);
        Await(Id.Logout());
        LogIn("Bo");
        var ofBo = Root.session.AccessToken;

        Rejection<CoreNetworkException>(request);

        Assert.Equal((ofBo, true), (Root.session.AccessToken, Id.IsAuthenticated));
        // The request was sent once, for Ada, and must not be repeated with Bo's token.
        Assert.Single(Calls(Hosts.Friends));
    }

    /// <summary>
    /// Each row slows a different stage of the login by two seconds. The logout comes after one,
    /// while that stage is still waiting.
    /// </summary>
    [Theory]
    [InlineData(AccountDocuments.Token)]
    [InlineData(AccountDocuments.UserInfo)]
    [InlineData(Hosts.Avatars)]
    public void ALogoutDuringALoginIsFinal(string slowStep)
    {
        Await(Id.Logout());
        Server.Faults.Add(slowStep, Fault.LateAnswer(TimeSpan.FromSeconds(2)));
        var login = BeginLogin();
        World.StepSeconds(1);

        Await(Id.Logout());
        Rejection<KivoIDAuthenticationException>(login);

        Assert.Equal((false, 0, null, ""), (Id.IsAuthenticated, Root.authenticationProvider.AuthorizationLevel, Root.profileService.UserProfile, OnDisk));
    }

    [Fact]
    public void AMissingAvatarKeepsNobodyOut()
    {
        // The avatar's answer is unusable, but a picture isn't needed to be logged in, so it is
        // simply left out.
        Server.Faults.Add(Hosts.Avatars, Fault.Nonsense);

        LogIn("Bo");

        Assert.Equal(("Bo", null), (Root.profileService.UserProfile!.DisplayName, Root.profileService.UserProfile.Avatar));
    }

    /// <summary>
    /// authenticate sends the user's token along, which is what brings a refresh into play when the
    /// server answers 401.
    /// </summary>
    private Promise<HTTPResponse> AskAsUser() =>
        Http.Get(new Uri(Hosts.Friends + "api/v1/friends/accepted?PageSize=1"), headers: Kivo.Social.RequestHeaders.Json(), authenticate: true);
}
