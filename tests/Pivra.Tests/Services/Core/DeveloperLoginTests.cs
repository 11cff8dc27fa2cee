/*
 * Starts the services with the developers' login switched on and checks what follows when it
 * succeeds, fails or is never ended. The constructor sets the port and the switch and catches the
 * opened page, all before Start. ComeBack then plays the browser: it prepares the answer of the
 * exchange, calls the redirect address over a real local connection and waits until the start goes
 * on.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using StandIns.Services;

namespace Pivra.Tests.Services.Core;

/// <summary>These use a free port of this machine, to which the developer's browser comes back.</summary>
public sealed class DeveloperLoginTests : ServicesTest
{
    private readonly OstrelSettings settings;
    private Uri? opened;
    private Uri? exchanged;

    public DeveloperLoginTests()
    {
        settings = Settings<KivoFixedSettingsInstaller>().ostrelSettings;
        settings.Ports = [FreePort()];
        Settings<CoreConfiguration>().useOSTREL = true;
        World.Browser.StandInForDomain("example", address => opened = address);
    }

    public static int FreePort()
    {
        // Port 0 lets the system choose a free port. The probe is closed on return, so that the
        // app can listen there.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    [Fact]
    public void TheBuildWaitsForTheLoginAndThenDownloadsTheConfigurationSigned()
    {
        Start();
        // Nothing may be requested before the login is over, as it would go out unsigned.
        Assert.Empty(Calls());

        var page = ComeBack("?code=abc", """[{"Hostname": "WWW.pivra.example", "Signature": "signed"}]""");

        var (login, exchange) = (HttpUtility.ParseQueryString(opened!.Query), HttpUtility.ParseQueryString(exchanged!.Query));
        Assert.Contains("User now authorized", page);
        Assert.Equal(("/api/v1/exchange", "abc", 72), (exchanged.AbsolutePath, exchange["identifier"], exchange["verifier"]!.Length));
        // The login page gets only the hash of the verifier, in lowercase hex; the verifier itself
        // is first sent with the exchange.
        Assert.Equal(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(exchange["verifier"]!))), login["clientHash"]);
        // The host name matches in any letter case. The account host is not in the answer and gets
        // no signature.
        Assert.Equal("signed", Calls("app-configuration")[0].Headers[DeveloperAccess.Header]);
        Assert.Null(Calls(Hosts.Accounts)[0].Headers[DeveloperAccess.Header]);
    }

    /// <summary>
    /// An error instead of a code, an object instead of a list, and a host that is listed twice
    /// each count as a failed login.
    /// </summary>
    [Theory]
    [InlineData("?error=denied", "[]")]
    [InlineData("?code=abc", "{}")]
    [InlineData("?code=abc", """[{"Hostname": "a", "Signature": "1"}, {"Hostname": "a", "Signature": "2"}]""")]
    [MayLog("OstrelService")]
    public void AFailedLoginLeavesAnAppWithoutKeys(string query, string answer)
    {
        Start();

        Assert.Contains("The login has failed", ComeBack(query, answer));
        AssertStartedWithoutKeys();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [MayLog("OstrelService")]
    public void SoDoesOneThatNobodyEndsOrThatFindsNoPort(bool hasPort)
    {
        settings.TimeLimit = 1;
        settings.Ports = hasPort ? settings.Ports : [];
        Start();
        World.StepSeconds(1.2);

        // With a port the page opens and the limit of one second runs out; without one no page is
        // opened.
        Assert.Equal(hasPort, opened is not null);
        AssertStartedWithoutKeys();
    }

    [Fact]
    public void ATabThatIsClosedDuringTheExchangeDoesNotCostTheKeys()
    {
        Start();
        var back = new Uri(HttpUtility.ParseQueryString(opened!.Query)["redirectUrl"]!);
        // A plain socket can be dropped in the middle of the exchange. The timeout of zero cuts
        // the connection at once, so the final page cannot be delivered, but the key must still be
        // kept.
        using var tab = new Socket(SocketType.Stream, ProtocolType.Tcp);
        settings.Exchange = _ =>
        {
            tab.Close(timeout: 0);
            return Task.FromResult("""[{"Hostname": "a", "Signature": "1"}]""");
        };

        tab.Connect(IPAddress.Loopback, back.Port);
        tab.Send(Encoding.ASCII.GetBytes($"GET /callback?code=abc HTTP/1.1\r\nHost: {back.Authority}\r\n\r\n"));
        WaitForTheBuild();

        Assert.Single(Root.ostrelService!.OstrelKeys);
    }

    private void WaitForTheBuild()
    {
        // The login runs over real sockets, while the world's time moves only by steps, so the
        // loop gives a little of both in turn.
        while (!World.StepUntil(() => Root.networkManager is not null, seconds: 0.02))
            Thread.Sleep(5);
        World.Step(10);
    }

    private void AssertStartedWithoutKeys()
    {
        Assert.Empty(Root.ostrelService!.OstrelKeys);
        Assert.NotEmpty(Calls("app-configuration"));
        Assert.Contains(Logged, line => line.StartsWith("The app starts without the developers' access: "));
    }

    /// <returns>The page that the browser is left with.</returns>
    private string ComeBack(string query, string answerOfExchange)
    {
        // Has to be set before the browser comes back, because that visit sets off the exchange.
        settings.Exchange = address =>
        {
            exchanged = address;
            return Task.FromResult(answerOfExchange);
        };

        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        // Send blocks while the world stands still, so the page has to be answered without a step
        // of the world.
        using var page = browser.Send(new HttpRequestMessage(HttpMethod.Get, HttpUtility.ParseQueryString(opened!.Query)["redirectUrl"] + query));
        WaitForTheBuild();
        return new StreamReader(page.Content.ReadAsStream()).ReadToEnd();
    }
}
