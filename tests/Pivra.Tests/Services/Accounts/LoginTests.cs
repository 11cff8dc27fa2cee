using System.Text.Json.Nodes;
using System.Web;
using Engine.Input;
using Engine.Web;
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.UI;
using StandIns.Services.Accounts;
using StandIns.Services.Browser;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Accounts;

public class LoginTests : AccountTest
{
    /// <summary>
    /// The tests that build a query themselves or ask for client credentials need the concrete
    /// class, so the cast fails if Id is anything else.
    /// </summary>
    private KivoIDService Service => (KivoIDService)Id;

    /// <summary>
    /// A fixed verifier makes the result predictable: S256 is the SHA-256 hash of the verifier in
    /// unpadded base64url, so any change to hashing or encoding shows here.
    /// </summary>
    [Fact]
    public void TheChallengeIsThatOfThePublishedExample()
    {
        var attempt = new LoginAttempt("") { Verifier = "dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk" };

        // S256 is chosen although "plain" is listed first, so the order of the server's list
        // doesn't decide.
        Assert.Equal(("S256", "E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM"), attempt.Challenge(["plain", "S256"]));
        // With "plain" the challenge is the verifier itself.
        Assert.Equal(("plain", attempt.Verifier), attempt.Challenge(["plain"]));
        // A list with no known method throws instead of falling back to "plain".
        Assert.Equal("Unsupported endpoint authentication method", Assert.Throws<KivoIDAuthenticationException>(() => attempt.Challenge(["S512"])).Message);
    }

    /// <summary>
    /// The kind of account and doRegister together decide the pairs: "adult" gets acr_values only
    /// when registering, and an unknown kind such as "robot" adds nothing even then.
    /// </summary>
    [Theory]
    [InlineData("child", true, "&adultexperience=false&childsignupexperience=FULL&acr_values=flow%3Aregisterchild")]
    [InlineData("adult", true, "&adultexperience=true&acr_values=flow%3Aregister")]
    [InlineData("adult", false, "&adultexperience=true")]
    [InlineData("play", true, "&childsignupexperience=ANONYMOUSSIMPLE&acr_values=flow%3Aregisterchild")]
    [InlineData("robot", true, "")]
    public void TheQueryTellsWhatKindOfAccountIsMeant(string kind, bool doRegister, string pairs)
    {
        Start();

        // The pattern is anchored at both ends, so the order of the pairs counts and an extra one
        // fails. Challenge and nonce have 43 characters, which is what 32 bytes take in base64url
        // without padding. The pairs go into the pattern unescaped, so a new case with a dot or a
        // plus has to escape it.
        Assert.Matches(
            @"^\?code_challenge_method=S256&code_challenge=[\w-]{43}&scope=openid\+profile\+email\+offline_access&response_type=code&client_id=pivra-app"
            + @"&redirect_uri=app%3A%2F%2Fback&response_mode=query&nonce=[\w-]{43}&prompt=select_account&appContext=true&ui_locales=en-US" + pairs + "&HideCloseButton=true$",
            Service.GenerateAuthorizationQuery("app://back", "query", doRegister, kind));
    }

    [Fact]
    public void TheFirstLoginTellsOfTheProfileBeforeItTellsOfTheUser()
    {
        Start();
        // One list takes the lines of three events, so the assertion below checks their order
        // across the session, the profile service and Id.
        var heard = new List<string>();
        Root.session.TokenSetChanged += () => heard.Add("tokens");
        Root.profileService.OnProfileUpdateEvent += () => heard.Add($"profile at {Root.authenticationProvider.AuthorizationLevel}");
        Id.OnAuthenticationChanged += () => heard.Add($"{Id.IsAuthenticated} at {Root.authenticationProvider.AuthorizationLevel}");

        var ada = LogIn();

        // The profile is announced while the level is still 0. OnAuthenticationChanged then comes
        // twice at level 20, first with IsAuthenticated still false, so a listener has to read the
        // property and not take the event itself for a login.
        Assert.Equal(["tokens", "profile at 0", "False at 20", "True at 20"], heard);
        Assert.Equal((ada.Id, "Ada", 256), (Root.profileService.UserProfile!.UserID, Root.profileService.UserProfile.DisplayName, Root.profileService.UserProfile.Avatar!.Width));

        heard.Clear();
        // The second logout finds nobody logged in and must not raise OnAuthenticationChanged
        // again, hence a single "False at 0" below. Token lines are filtered out because their
        // number isn't what matters here.
        Await(Id.Logout());
        Await(Id.Logout());
        Assert.Equal(["False at 0"], heard.Where(line => line != "tokens"));
        Assert.Null(Root.profileService.UserProfile);
    }

    /// <summary>
    /// A null reason marks a token that must be accepted: "nothing" leaves it whole, and
    /// "audiences" lists the app's id beside another one. The other rows give a part of the
    /// expected message, which shows that the token failed at the intended check.
    /// </summary>
    [Theory]
    [InlineData("nothing", null)]
    [InlineData("audiences", null)]
    [InlineData("signature", "Could not verify signature of JWT")]
    [InlineData("unsigned", "Could not verify signature of JWT")]
    [InlineData("algorithm", "Only RS256 is supported for JWT signature validation")]
    [InlineData("key", "names no key")]
    [InlineData("no keys", "The JWKS configuration doesn't contain any keys!")]
    [InlineData("issuer", "\"iss\"")]
    [InlineData("audience", "\"aud\"")]
    [InlineData("nonce", "\"nonce\"")]
    [InlineData("expiry", "\"exp\"")]
    [InlineData("parts", "Invalid ID token. Must contain 3 parts.")]
    public void AnIdTokenIsRefusedForWhatIsWrongWithIt(string wrong, string? reason)
    {
        var key = SigningKey.Of(Server);
        // Take(1) leaves one key marked HS256 and Take(0) leaves an empty list. This has to be set
        // up before Start, which already asks for the key set.
        if (wrong is "algorithm" or "no keys")
            Server.Faults.Add(AccountDocuments.KeySet, Fault.Instead(_ => Answers.Json(new { keys = new[] { new { kid = key.Id, n = key.Modulus, e = key.Exponent, alg = "HS256" } }.Take(wrong == "algorithm" ? 1 : 0) })));
        Start();
        // handle() lets the server answer as usual, and then just the ID token is swapped. The
        // nonce comes from the address in the tab, so the forged token matches this very login
        // unless the case spoils it.
        Server.Faults.Add(AccountDocuments.Token, new Fault((_, handle) =>
        {
            var tokens = JsonNode.Parse(handle().Body)!;
            tokens["id_token"] = Forge(wrong, key, HttpUtility.ParseQueryString(Tab.Address!.Query)["nonce"]!);
            return Task.FromResult(Answers.Json(tokens));
        }));

        var login = BeginLogin();

        if (reason is null)
            Await(login);
        else
            Assert.Contains(reason, Rejection<Exception>(login).Message);
        // A refused token must leave no session behind either, so both values follow the reason.
        Assert.Equal((reason is null, reason is null), (Id.IsAuthenticated, Root.session.HasActiveSession()));
    }

    [Fact]
    public void ALoginFetchesTheKeysThatTheStartCouldNot()
    {
        // The single failure is used up by the request made during the start, so the login's own
        // request for the keys gets through.
        Server.Faults.Add(AccountDocuments.KeySet, Fault.Unreachable, times: 1);
        Start();

        LogIn();

        Assert.True(Id.IsAuthenticated);
    }

    /// <summary>
    /// The settings file names a configuration address that nothing in this test answers for. It is
    /// written between Quit and Start, so the new start finds it.
    /// </summary>
    [Fact]
    public void WhileRealServicesAreOutOfReachNobodyLogsInAtSimulatedOnes_AndNobodyIsStill()
    {
        Start();
        LogIn();
        Quit();
        File.WriteAllText(Path.Combine(World.Folders.PersistentData, ServiceAddresses.FileName), """{ "ApplicationConfigurationURL": "https://www.maker.test/go/app-configuration/pivra" }""");
        Start();

        Rejection<ServicesOutOfReachException>(Id.Login(adult: true));

        // No page opens, and the token that Ada got from the simulated server isn't taken up
        // either.
        Assert.Null(Tab.Page);
        Assert.Null(Root.session.AccessToken);
    }

    [Fact]
    public void AUserIsBackAsSoonAsALostConfigurationHasBeenFoundAgain()
    {
        Start();
        LogIn();
        Quit();
        File.WriteAllText(Path.Combine(World.Folders.PersistentData, ServiceAddresses.FileName), """{ "ApplicationConfigurationURL": "https://www.maker.test/configuration" }""");
        World.Web.StandInFor("www.maker.test", _ => Task.FromResult(Answers.Json(ConfigurationService.Document("en-US"))));

        Start();

        // Nobody logs in again here: the session saved before Quit brings Ada back. Fetching the
        // configuration takes some steps after Start, so the test waits for it.
        Assert.True(World.StepUntil(() => Id.IsAuthenticated));
    }

    [Fact]
    public void AKeyThatIsNewSinceTheStartIsLookedUpAtTheServer()
    {
        Start();
        // The clock moves on after the start has fetched its keys, so the login can't rely on
        // those alone.
        Skip(TimeSpan.FromDays(2));

        LogIn();

        Assert.True(Id.IsAuthenticated);
    }

    [Fact]
    public void ALoginOutlivesAMinimisedWindow()
    {
        Start();
        var login = Id.Login(adult: true);
        // The window loses focus and is paused and resumed, but focus is deliberately not given
        // back: a return of focus without a reply ends a login, as the "left" case of the next
        // test shows.
        World.RaiseFocus(false);
        World.RaisePaused(true);
        World.RaisePaused(false);
        World.StepSeconds(2);

        ((LoginPage)Tab.Page!).Create("Ada", true);
        Await(login);

        Assert.True(Id.IsAuthenticated);
    }

    /// <summary>
    /// Two codes in one reply are as useless as an error, because neither can be preferred. "left"
    /// means that focus goes and comes back while the page is still open.
    /// </summary>
    [Theory]
    [InlineData("closed")]
    [InlineData("left")]
    [InlineData("code=1&code=2")]
    [InlineData("error=access_denied")]
    public void APageWithoutAUsableReplyAsksForNoTokens_AndTheNextLoginWorks(string end)
    {
        Start();
        var login = Id.Login(adult: true);
        if (end == "closed")
            Tab.Close();
        else if (end == "left")
            Array.ForEach([false, true], World.RaiseFocus);
        else
            Root.asyncProcessor.OnAuthReply(end);

        Rejection<KivoIDAuthenticationException>(login);
        // A reply that arrives after the login has ended must not revive it. The check for token
        // requests has to come before the next LogIn, which makes one.
        Root.asyncProcessor.OnAuthReply("code=late");
        World.Step(5);
        Assert.Empty(Calls(AccountDocuments.Token));

        LogIn();
        Assert.True(Id.IsAuthenticated);
    }

    [Fact]
    public void ASecondPageTakesThePlaceOfTheFirst()
    {
        Start();
        // This promise is left open on purpose. The login below takes over the tab, the
        // registration must end with an error, and a single token request shows that just one of
        // the two pages was used.
        var first = Id.Register(adult: false);

        LogIn();

        Assert.NotNull(first.Error);
        Assert.Single(Calls(AccountDocuments.Token));
    }

    [Fact]
    public void AnUnverifiedUserIsLoggedInByAnUpgrade()
    {
        StartWithHands();
        var login = BeginLogin(isVerified: false);
        World.StepSeconds(1);
        // The tokens are there, but an unverified user has level 10 and isn't authenticated, and
        // the login stays pending behind the dialog.
        Assert.Equal((false, 10, "Upgrade required"), (Id.IsAuthenticated, Root.authenticationProvider.AuthorizationLevel, Root.DialogPanel.Title.Text));

        World.Tap("Question/Ok");
        Assert.Equal("Upgrade your account", PressInTab().Heading);
        Await(login);

        Assert.Equal((true, 20), (Id.IsAuthenticated, Root.authenticationProvider.AuthorizationLevel));
        Assert.Null(World.FindComponent<DialogPanel>());
        // A user who is already at level 20 has nothing to upgrade, so the promise resolves
        // without opening a page.
        Await(Id.Upgrade(adult: true));
        Assert.Null(Tab.Page);
    }

    [Fact]
    public void LogoutInTheUpgradeDialogLeavesNothingOfTheUser()
    {
        StartWithHands();
        var login = BeginLogin(isVerified: false);
        World.StepSeconds(1);

        World.Tap("Question/Cancel");
        // Cancelling the upgrade logs out, yet the login promise resolves instead of being
        // rejected, so its success alone doesn't prove that somebody is logged in.
        Await(login);

        Assert.Equal((false, 0, null), (Root.session.HasActiveSession(), Root.authenticationProvider.AuthorizationLevel, Root.profileService.UserProfile));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnUnverifiedRegistrationCountsOnlyWhereGuestsDo(bool allowsGuests)
    {
        Settings<KivoFixedSettingsInstaller>().kivoidSettings.allowGuestAccount = allowsGuests;
        Start();
        var registration = Id.RegisterPlayAccount();
        ((LoginPage)Tab.Page!).Create("Ada", false);
        World.StepSeconds(1);

        // The registration is done in both cases. Where guests aren't allowed it ends with an
        // error and the user doesn't count as authenticated.
        Assert.Equal((true, allowsGuests, allowsGuests), (registration.IsDone, registration.Error is null, Id.IsAuthenticated));

        Restart();
        // After a restart an unverified user isn't authenticated even where guests are allowed,
        // though the session is kept.
        Assert.Equal((false, true), (Id.IsAuthenticated, Root.session.HasActiveSession()));
    }

    [Fact]
    public void EachPageGetsAOneTimeTokenOfItsOwn_WhateverTheServerLetsBeCached()
    {
        Start();
        var ada = LogIn();
        // The genuine answer is passed on with a header that would let it be reused for ten
        // minutes. The second page follows well within that time, so a cached token would be
        // served if the app allowed it.
        Server.Faults.Add("onetimetoken", new Fault((_, handle) => Task.FromResult(handle().With("Cache-Control", "max-age=600"))));
        var abandoned = Id.InitiateSorel();
        // The page opens only after the one-time token has arrived, so closing the tab any earlier
        // would abandon nothing.
        World.StepUntil(() => Tab.Page is not null);
        Tab.Close();
        Rejection<KivoIDAuthenticationException>(abandoned);

        var consent = Id.InitiateSorel();
        PressInTab();
        Await(consent);

        Assert.True(StandIns.Accounts.Find(ada.Id)!.HasConsent);
    }

    [Fact]
    public void TheProfileIsFetchedAgainAfterItsPage()
    {
        Start();
        var ada = LogIn();

        var edit = Id.EditProfile();
        // The name changes at the server while the page is open, so the app can show it only by
        // fetching the profile after the page is done.
        StandIns.Accounts.Change(ada.Id, account => account with { Name = "Ada L." });
        PressInTab();
        Await(edit);

        Assert.Equal("Ada L.", Root.profileService.UserProfile!.DisplayName);
    }

    [Fact]
    public void TokensFromElsewhereCountOnceTheLevelIsKnown()
    {
        Start();
        LogIn();
        // Ada's own access token is used again, so the server can answer for a known user, but
        // there is no refresh token.
        var tokens = new AuthenticationModel(null, Root.session.AccessToken, null, 0, "Bearer");
        var levels = new List<(bool, int)>();
        Id.OnAuthenticationChanged += () => levels.Add((Id.IsAuthenticated, Root.authenticationProvider.AuthorizationLevel));

        Id.LoginFromDeviceFlow(tokens);
        World.Step(10);

        // The new tokens first drop the user to level 0, and authentication follows once the
        // profile has given the level 20.
        Assert.Equal([(false, 0), (true, 20)], levels);
    }

    [Theory]
    [InlineData("slow")]
    [InlineData("failing")]
    [InlineData("unverified")]
    public void NobodyStaysLoggedInWithAnotherUsersTokens(string secondProfile)
    {
        Start();
        LogIn();
        var ofAda = Root.session.AccessToken;
        // The fault is added after Ada's login, so it hits Bo's profile alone. An unverified Bo
        // needs none, because his profile arrives and is itself the obstacle.
        if (secondProfile != "unverified")
            Server.Faults.Add(AccountDocuments.UserInfo, secondProfile == "slow" ? Fault.LateAnswer(TimeSpan.FromSeconds(30)) : Fault.Status(500));

        BeginLogin("Bo", isVerified: secondProfile != "unverified");
        // The critical moment is when the session already holds Bo's tokens while his profile is
        // missing or insufficient. The login isn't awaited, since the slow profile takes 30
        // seconds and the test looks after one.
        World.StepUntil(() => Root.session.AccessToken != ofAda);
        World.StepSeconds(1);

        Assert.False(Id.IsAuthenticated);
        // The profile may be empty or Bo's by now, but Ada's must be gone.
        Assert.NotEqual("Ada", Root.profileService.UserProfile?.DisplayName);
        Assert.NotEqual((int)AuthorizationLevel.EmailVerified, Root.authenticationProvider.AuthorizationLevel);
    }

    [Fact]
    public void WithoutTheLoginServiceNothingOpens()
    {
        Settings<ServicesConfiguration>().useLoginService = false;
        Start();

        // The errors are read without a single step of the world, so each call has to fail at once
        // and not only when a request would be sent.
        Assert.All([Id.Login(true), Id.Register(true), Id.Upgrade(true), Id.EditProfile(), Id.InitiateSorel(), Id.Logout()], call => Assert.Equal("KivoID is not configured", call.Error?.Message));
        Assert.Null(Tab.Page);
    }

    [Fact]
    public void NoSecretOfALoginIsLoggedOrLiesInAPlainFile()
    {
        Start();
        var secrets = new List<string>();
        // The condition matches every address containing "token", which covers the one-time tokens
        // as well. The answer is passed on unchanged after its secrets have been noted.
        Server.Faults.Add(call => call.Url.Contains("token", StringComparison.Ordinal), new Fault((call, handle) =>
        {
            var (answer, form) = (JsonNode.Parse(handle().Body)!, HttpUtility.ParseQueryString(call.BodyText));
            // Not every request has all these fields, so missing ones come out as null and are
            // dropped by OfType.
            string?[] found = [form["code"], form["code_verifier"], (string?)answer["id_token"], (string?)answer["access_token"], (string?)answer["refresh_token"], (string?)answer["ott"]];
            secrets.AddRange(found.OfType<string>());
            return Task.FromResult(Answers.Json(answer));
        }));
        LogIn();
        // The nonce has to be read before the consent page replaces the address in the tab.
        secrets.Add(HttpUtility.ParseQueryString(Tab.Address!.Query)["nonce"]!);
        var consent = Id.InitiateSorel();
        PressInTab();
        Await(consent);
        Quit();

        // The search starts one folder above the persistent data and follows Quit, so it also sees
        // what is written on closing.
        var files = Directory.GetFiles(Path.GetDirectoryName(World.Folders.PersistentData)!, "*", SearchOption.AllDirectories);
        var written = string.Join('\n', [.. Logged, .. files.Select(File.ReadAllText)]);
        // The last assertion would pass on an empty list, so the count proves that secrets were
        // collected, and the key name looked for next proves that the written data was really
        // read.
        Assert.Equal(10, secrets.Count);
        Assert.Contains("KivoIDAuthorizationLevel", written);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, written));
    }

    [Fact]
    public void TheStandInRefusesWhatARealServerWould()
    {
        Start();
        // The request is recorded but never reaches the server, which leaves a genuine form whose
        // code hasn't been used.
        Server.Faults.Add(AccountDocuments.Token, Fault.Unreachable, times: 1);
        Rejection<CoreNetworkException>(BeginLogin());
        var unused = Calls(AccountDocuments.Token)[^1].BodyText;
        Assert.Equal(400, StatusOf(unused + "x"));
        // The form is now exactly as the app made it, but it is refused because the altered try
        // before it carried the same code. The order of these two lines matters.
        Assert.Equal(400, StatusOf(unused));

        LogIn();
        Assert.Equal(400, StatusOf(Calls(AccountDocuments.Token)[^1].BodyText));

        // This token stands for the app and not for a user, so the server must not give a profile
        // for it.
        var ofTheApp = Await(Service.GetClientCredentials());
        Assert.Equal(401, Rejection<CoreNetworkException>(Http.Get(new Uri(AccountDocuments.UserInfo), headers: new() { ["Authorization"] = "Bearer " + ofTheApp })).Response.Status);

        // The page is opened directly in the browser with a return address that doesn't belong to
        // the app, so the server has to stop it with a page of its own.
        World.Browser.Open(AccountDocuments.Authorize + Service.GenerateAuthorizationQuery("https://elsewhere.test/", "form_post", false, "adult"));
        Assert.Equal("This link doesn't work", Tab.Page!.Heading);

        // Rejection expects a failure, so a form that the server accepts fails the test here.
        int StatusOf(string form) =>
            Rejection<CoreNetworkException>(Http.Post(new Uri(AccountDocuments.Token), form, headers: new() { ["Content-Type"] = WebForm.UrlEncoded })).Response.Status;
    }

    /// <summary>
    /// Makes an ID token that is right in everything except what the case names, so a refusal can
    /// have just one cause.
    /// </summary>
    private string Forge(string wrong, SigningKey key, string nonce)
    {
        // Time comes from the simulated clock, which tests can move, and not from the machine's.
        var now = (long)(World.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        // The valid token expired a minute ago and must still pass, while ten minutes is too late,
        // so this also pins a tolerance between the two. The wrong issuer differs by one slash and
        // the wrong nonce by the case of its letters, which a loose comparison would let through.
        var claims = new Dictionary<string, object>
        {
            ["iss"] = AccountDocuments.Issuer + (wrong == "issuer" ? "/" : ""),
            ["aud"] = wrong switch { "audience" => "pivra-app-qa", "audiences" => new[] { "other", "pivra-app" }, _ => "pivra-app" },
            ["exp"] = wrong == "expiry" ? now - 600 : now - 60,
            ["nonce"] = wrong == "nonce" ? nonce.ToUpperInvariant() : nonce,
        };
        // The id has to change before signing, so that the finished token names a key that isn't
        // in the set.
        key.Id = wrong == "key" ? "another" : key.Id;
        var parts = key.Sign(claims).Split('.');
        // "signature" takes a genuine signature by the same key, but one made over other claims.
        // "unsigned" keeps three parts with the last one empty, so it passes the count of parts
        // and has to fail at the signature, while "parts" drops the third altogether.
        return wrong switch
        {
            "signature" => $"{parts[0]}.{parts[1]}.{key.Sign(new() { ["sub"] = "x" }).Split('.')[2]}",
            "unsigned" => $"{Conversion.ConvertToBase64Url(System.Text.Encoding.UTF8.GetBytes($$"""{"alg":"none","kid":"{{key.Id}}"}"""))}.{parts[1]}.",
            "parts" => $"{parts[0]}.{parts[1]}",
            _ => string.Join('.', parts),
        };
    }
}
