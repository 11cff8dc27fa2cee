/*
 * Checks what HTTPService sends and hands back, including its cache, the repair of a login,
 * redirects and time limits. The constructor gives it a User, whose token and repair the tests
 * control. A test adds faults to the server, which are matched by a part of the address and used
 * in the order they were added. It then makes requests, lets Await or Rejection bring them to
 * their end and compares the recorded calls. Two tests start the services instead, to use the
 * sprite cache and the search found there.
 */
using System.Text;
using Engine.Drawing;
using Engine.Web;
using Kivo.Accounts;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using StandIns.Services;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Core;

public sealed class HTTPServiceTests : ServicesTest
{
    private const string Here = "https://here.example/thing";
    private const string There = "https://there.example/thing";

    private static readonly Uri Address = new(Here);

    private readonly User user = new();
    /// <summary>
    /// The test framework creates the class anew for each test, so no cached answer passes from one
    /// test to another.
    /// </summary>
    private readonly IHTTPService http = new HTTPService(new HTTPCache());

    public HTTPServiceTests() => http.SetAuthentificationProvider(user);

    [Fact]
    public void QueryValuesAndIdsAreEscapedOnce()
    {
        Answer("here.example");

        Await(http.Get(WebAddress.Parse($"{Here}/{WebAddress.Segment("../a?b 100%")}?x=1"), new() { ["name"] = "Zoë & me=%20" }));

        // A segment's slash is escaped, so it cannot climb to another path. The "%20" in the
        // parameter is taken as plain text and its percent sign escaped, while the query already
        // in the address stays as it is.
        Assert.Equal(Here + "/..%2Fa%3Fb%20100%25?x=1&name=Zo%C3%AB%20%26%20me%3D%2520", Assert.Single(Calls()).Url);
        // Dots cannot be kept by escaping, so ".." is refused. Both errors are thrown at the call
        // and do not come through a promise.
        Assert.Throws<UriFormatException>(() => WebAddress.Segment(".."));
        Assert.Throws<UriFormatException>(() => http.Get(new Uri("/etc/passwd")));
    }

    [Fact]
    public void OnlyPostAndPutSendABodyWhichIsJsonUnlessToldOtherwise()
    {
        Answer(Here);
        var form = new WebForm();
        form.AddField("a", "b c");

        Await(http.Post(Address, "ä", form));
        Await(http.Post(Address, "", form, headers: new() { ["content-TYPE"] = "text/x" }));
        Await(http.Put(Address, "raw"u8.ToArray()));
        Await(http.Request(new HTTPRequestConfig(HTTPMethod.DELETE, Address, "unsent")));

        // Text wins over a form, which is used only where the text is empty. A given content type
        // replaces JSON whatever the case of its name, and DELETE sends neither body nor type.
        Assert.Equal(
            ["POST application/json ä", "POST text/x a=b+c", "PUT application/json raw", "DELETE  "],
            Calls().Select(call => $"{call.Verb} {call.Headers["Content-Type"]} {call.BodyText}"));
    }

    [Fact]
    public void AFailureCarriesTheServersAnswer()
    {
        Server.Faults.Add(Here, Fault.Instead(_ => Answers.Text("why", 409)));

        var response = Rejection<CoreNetworkException>(http.Get(Address, authenticate: true)).Response;

        Assert.Equal((409, "why"), (response.Status, response.Text));
        // A 409 is not tried again, even with a login. The other host has no prepared answer, and
        // a request without any answer is reported with status 0.
        Assert.Single(Calls());
        Assert.Equal(0, Rejection<CoreNetworkException>(http.Get(new Uri(There))).Response.Status);
    }

    [Fact]
    public void AnswersThatNoMemoryHoldsAreRefused()
    {
        const string pictureOf30000Pixels = "iVBORw0KGgoAAAANSUhEUgAAdTAAAHUwAQAAAABOXMUXAAAADElEQVR4nGNgoD0AAABkAAGGZDw1AAAAAElFTkSuQmCC";
        // This short answer fails only as a picture: the request succeeds with null data. The next
        // one has 65 << 20 bytes, that is 68,157,440, and the request itself fails.
        Server.Faults.Add(Here, Fault.Instead(_ => new WebAnswer(200, Convert.FromBase64String(pictureOf30000Pixels))), times: 1);
        Server.Faults.Add(Here, Fault.Instead(_ => new WebAnswer(200, new byte[65 << 20])));

        Assert.Null(Await(http.GetTexture(Address)).Data);
        Rejection<CoreNetworkException>(http.Get(Address));
    }

    [Fact]
    public void AHeadersValueCannotBringAnotherHeader()
    {
        // The error is in the promise at once; the two steps then make sure that nothing is sent
        // later either.
        Assert.IsType<FormatException>(http.Get(Address, headers: new() { ["X-Name"] = "Zoë\r\nX-Role: owner" }).Error);

        World.Step(2);
        Assert.Empty(Calls());
    }

    [Fact]
    public void ASilentServerIsGivenAMinuteAndAnAbortEndsTheWaitAtOnce()
    {
        Server.Faults.Add(Here, Fault.Hang);
        var config = new HTTPRequestConfig(HTTPMethod.GET, Address);
        var (patient, aborted) = (http.Get(Address), http.Request(config));

        // After 59 seconds both requests still wait. One step is enough for the abort, while the
        // other request fails only when the further 1.1 seconds take it past 60.
        World.StepSeconds(59);
        config.Abort();
        World.Step();
        Assert.IsType<CoreNetworkException>(aborted.Error);
        Assert.False(patient.IsDone);

        World.StepSeconds(1.1);
        Assert.IsType<CoreNetworkException>(patient.Error);
    }

    [Fact]
    public void TheCacheAnswersTheSameQuestionUntilItsTimeIsOver()
    {
        Server.Faults.Add(Here, Fault.Instead(call => new WebAnswer(200, call.Verb == "HEAD" ? [] : Picture()).With("cache-control", "public, max-age=5")));
        void AskEveryWay()
        {
            Assert.Equal("", Await(http.Head(Address)).Data);
            Assert.IsType<string>(Await(http.Get(Address)).Data);
            Assert.IsType<PixelTexture>(Await(http.GetTexture(Address)).Data);
            Await(http.Request(new HTTPRequestConfig(HTTPMethod.PUT, Address, rawData: [1], cache: true)));
            Await(http.Get(Address, cache: false));
        }

        AskEveryWay();
        AskEveryWay();
        // The first round sends all five requests, since HEAD, text and picture are kept apart
        // though the address is the same. The second sends only PUT, which is never answered from
        // the cache here, and the GET that declines it: 5 + 2 = 7. After the five seconds of
        // max-age a full round follows, which makes 12.
        Assert.Equal(["HEAD", "GET", "GET", "PUT", "GET", "PUT", "GET"], Calls().Select(call => call.Verb));

        World.StepSeconds(5.1);
        AskEveryWay();
        Assert.Equal(12, Calls().Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoUserGetsAnAnswerThatWasForAnother(bool comesAfterTheChange)
    {
        Server.Faults.Add(Here, Fault.Instead(call => Answers.Text(call.Headers["Authorization"]!).With("Cache-Control", "max-age=600")));

        var first = http.Get(Address, authenticate: true);
        // With two steps the first answer is already cached when the user changes; with none it
        // arrives afterwards. In neither case may the second user be given it.
        World.Step(comesAfterTheChange ? 0 : 2);
        user.LogIn("second");
        Await(first);

        Assert.Equal("Bearer second", Await(http.Get(Address, authenticate: true)).Text);
    }

    /// <summary>
    /// One refusal and a good repair give a second request with the repaired token. With nine
    /// refusals it still ends after two requests, and a failed repair allows no second one.
    /// </summary>
    [Theory]
    [InlineData(1, true, 2, 200)]
    [InlineData(9, true, 2, 401)]
    [InlineData(1, false, 1, 401)]
    public void After401TheSessionIsRepairedAndTheRequestSentOnceMore(int refusals, bool canRepair, int sent, int status)
    {
        Server.Faults.Add(Here, Fault.Status(401), refusals);
        Answer(Here);
        user.Repair = canRepair ? Promise.Resolved() : Promise.Rejected(new IOException());

        var request = http.Get(Address, authenticate: true);

        Assert.Equal(status, status == 200 ? Await(request).Status : Rejection<CoreNetworkException>(request).Response.Status);
        Assert.Equal(new[] { "Bearer first", "Bearer first+" }[..sent], Calls().Select(call => call.Headers["Authorization"]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoRequestIsRepeatedForAnotherUser(bool duringTheRefresh)
    {
        Server.Faults.Add(Here, Fault.Status(401));
        user.Repair = new Promise();

        var request = http.Delete(Address, authenticate: true);
        // Without a step the user changes before the 401 arrives, and no repair is asked for. With
        // two steps the repair is already pending and is resolved after the change. Either way the
        // first user's DELETE must not go out with the second user's token.
        World.Step(duringTheRefresh ? 2 : 0);
        user.LogIn("second");
        user.Repair.Resolve();

        Rejection<CoreNetworkException>(request);
        Assert.Single(Calls());
        Assert.Equal(duringTheRefresh, user.WasAskedToRepair);
    }

    [Fact]
    public void BelowTheRequiredLevelNothingIsSent()
    {
        // The user's level is 10, so the 401 is made up on the spot, without a request or a
        // repair.
        var refusal = Assert.IsType<CoreNetworkException>(http.Get(Address, authenticate: true, requiredAuthorizationLevel: 20).Error);

        World.Step(2);
        Assert.Equal(401, refusal.Response.Status);
        Assert.Empty(Calls());
        Assert.False(user.WasAskedToRepair);
    }

    /// <summary>
    /// A 302, 307 or 308 keeps the verb, while 301 and 303 turn it into GET without a body. Another
    /// host or port gets neither body nor tokens. Of two joined locations the last counts, relative
    /// ones start from the first address, and the parameter q is not carried over. An empty, http
    /// or file location is not followed, and the redirect itself becomes the failure.
    /// </summary>
    [Theory]
    [InlineData(302, "https://here.example/next", "POST https://here.example/next code=1 tokens")]
    [InlineData(302, "https://no.example/, https://here.example/next?own=1", "POST https://here.example/next?own=1 code=1 tokens")]
    [InlineData(302, "https://there.example/next", "POST https://there.example/next  ")]
    [InlineData(307, "https://here.example:8443/next", "POST https://here.example:8443/next  ")]
    [InlineData(308, "/next", "POST https://here.example/next code=1 tokens")]
    [InlineData(301, "next", "GET https://here.example/next  tokens")]
    [InlineData(303, "https://there.example/next", "GET https://there.example/next  ")]
    [InlineData(302, "/next", "POST https://here.example/next code=1 tokens")]
    [InlineData(302, "", null)]
    [InlineData(302, "http://here.example/next", null)]
    [InlineData(307, "file:///next", null)]
    public void ARedirectGoesToHttpsOnlyAndTakesNoSecretToAnotherHost(int status, string location, string? followed)
    {
        Server.Faults.Add(Here, Fault.Instead(_ => Answers.Redirect(location, status)));
        Answer("/next");
        var headers = new Dictionary<string, string> { ["Content-Type"] = WebForm.UrlEncoded, ["csrfToken"] = "first", ["x-api-key"] = "first", ["Accept"] = "x" };

        var request = http.Post(Address, "code=1", @params: new() { ["q"] = "1" }, headers: headers, authenticate: true);

        if (followed is null)
        {
            Assert.Equal(status, Rejection<CoreNetworkException>(request).Response.Status);
            Assert.Single(Calls());
            return;
        }

        Await(request);
        var next = Calls()[1];
        // The tokens are in three headers: the authorization, csrfToken and x-api-key. They must
        // travel together or not at all; any other count gives "some tokens", which matches no
        // case.
        var tokens = next.Headers.Count(header => header.Value.Contains("first")) switch { 0 => "", 3 => "tokens", _ => "some tokens" };
        Assert.Equal(followed, $"{next.Verb} {next.Url} {next.BodyText} {tokens}");
        Assert.Equal("x", next.Headers["Accept"]);
    }

    [Fact]
    public void ARedirectKeepsTheDecodingAndACircleEndsAfterTen()
    {
        // The first redirect is used once, so the picture is fetched from the other host and must
        // still be decoded there. From then on the address leads to itself: one request and ten
        // redirects make 11 calls, plus the one before.
        Server.Faults.Add(Here, Fault.Instead(_ => Answers.Redirect(There)), times: 1);
        Server.Faults.Add(There, Fault.Instead(_ => new WebAnswer(200, Picture())));
        Server.Faults.Add(Here, Fault.Instead(_ => Answers.Redirect(Here)));

        Assert.IsType<PixelTexture>(Await(http.GetTexture(Address)).Data);
        Rejection<CoreNetworkException>(http.Get(Address));
        Assert.Equal(1 + 11, Calls(Here).Count);
    }

    [Fact]
    public void ASpriteIsDownloadedOnceAndAFailedOneAgain()
    {
        Start();
        Server.Faults.Add(Here, Fault.Nonsense, times: 1);
        Server.Faults.Add(Here, Fault.Instead(_ => new WebAnswer(200, Picture())));

        // The failure gives null and is not kept, so the next request downloads again. The two
        // that follow share one download, and the last is answered without a step, hence two calls
        // in all.
        Assert.Null(Await(Root.SpriteCache.GetCachedSprite(Here)));
        var (first, meanwhile) = (Root.SpriteCache.GetCachedSprite(Here), Root.SpriteCache.GetCachedSprite(Here));

        Assert.NotNull(Await(first));
        Assert.Same(Await(first), Await(meanwhile));
        Assert.Same(Await(first), Root.SpriteCache.GetCachedSprite(Here).GetResult());
        Assert.Equal(2, Calls(Here).Count);
    }

    [Fact]
    public void TheSearchIsAskedWithTheConfigurationsKey()
    {
        // The key comes with the configuration, so the services have to be started first.
        Start();
        Answer(Hosts.Search);

        Assert.Equal("done", Await(Root.networkServiceUtils.GetResultsFromQuorletService(new() { ["q"] = "cat" }, "users")));

        var call = Assert.Single(Calls(Hosts.Search + "users"));
        Assert.Equal(("POST", ConfigurationService.SearchKey), (call.Verb, call.Headers["x-api-key"]));
        Assert.Contains("cat", call.BodyText);
    }

    private static byte[] Picture() => new PixelTexture(2, 2).ToPng();

    /// <summary>
    /// Added after a fault with limited uses, this answers once those are used up.
    /// </summary>
    private void Answer(string partOfAddress) => Server.Faults.Add(partOfAddress, Fault.Instead(_ => new WebAnswer(200, Encoding.UTF8.GetBytes("done"))));

    /// <summary>Each repair adds a "+" to the token.</summary>
    private sealed class User : IAuthenticationProvider
    {
        private string token = "first";

        public event Action? TokenSetChanged;

        /// <summary>
        /// Nothing here raises the event, so handlers are simply dropped.
        /// </summary>
        public event UnauthorizedReceivedEventHandler? ReceivedUnauthorized { add { } remove { } }

        public int AuthorizationLevel => 10;

        public int LoginNumber { get; private set; }

        public Promise Repair { get; set; } = Promise.Resolved();

        public bool WasAskedToRepair { get; private set; }

        /// <summary>
        /// Token and number change before the event is raised, so a listener already sees the new
        /// login.
        /// </summary>
        public void LogIn(string newToken)
        {
            (token, LoginNumber) = (newToken, LoginNumber + 1);
            TokenSetChanged?.Invoke();
        }

        public void UpdateAuthentication(IUserProfile? userProfile) => throw new NotSupportedException();

        /// <summary>
        /// Creates the headers where there are none and replaces an authorization that is already
        /// set.
        /// </summary>
        public void AddAuthentication(HTTPRequestConfig config) => (config.Headers ??= [])["Authorization"] = "Bearer " + token;

        public Promise ValidateAuthenticationResponse(HTTPResponse response)
        {
            WasAskedToRepair = true;
            // The token changes only once Repair is resolved, so a test can hold the repair open,
            // and a failed one leaves the token as it was.
            return Repair.Then(() => token += "+");
        }
    }
}
