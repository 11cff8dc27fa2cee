/*
 * Covers the login in which the browser answers over a real local port instead of through the
 * tab's app link. The constructor occupies one port, finds a free one, offers both to the app and
 * starts it. Sockets run in real time while the app moves only when the world is stepped, so
 * WaitFor does both together.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Files;
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Promises;

namespace Pivra.Tests.Services.Accounts;

/// <summary>These use two free ports of this machine, as the login through the desktop's browser does.</summary>
public sealed class LoopbackLoginTests : AccountTest
{
    /// <summary>
    /// Stays open for the whole test, so that the first port offered to the app is busy.
    /// </summary>
    private readonly TcpListener taken = Listen();
    private readonly int free;

    public LoopbackLoginTests()
    {
        // The probe is closed again before the app starts, which leaves its port to the login.
        using (var probe = Listen())
            free = PortOf(probe);
        // Even an empty settings object is enough to switch the reply to a local port and
        // form_post.
        SafeFile.Write(Path.Combine(World.Folders.PersistentData, ServiceAddresses.FileName), "{}");
        Settings<KivoFixedSettingsInstaller>().editorLoginSettings.supportedPorts = [PortOf(taken), free];
        Start();
    }

    public override void Dispose()
    {
        taken.Dispose();
        base.Dispose();
    }

    [Fact]
    public void WithASettingsFileTheReplyComesToTheFirstFreePort()
    {
        var login = BeginLogin();

        WaitFor(login);

        Assert.Equal((null, true), (login.Error, Id.IsAuthenticated));
        Assert.Contains($"127.0.0.1%3A{free}&response_mode=form_post", Tab.Address!.Query);
    }

    [Theory]
    [InlineData("error=access_denied")]
    [InlineData("error=access_denied&unpaired")]
    public async Task TheBrowserIsToldWhatHasHappened_AndMeanwhileNoPortIsLeft(string reply)
    {
        var login = Id.Login(adult: true);
        // The first login holds the free port and the test the other, so a second login finds
        // none.
        Assert.Equal("All supported ports in use", Id.Login(adult: true).Error?.Message);

        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri($"http://127.0.0.1:{free}/") };
        var icon = await browser.GetAsync("favicon.ico", TestContext.Current.CancellationToken);
        Assert.Equal((HttpStatusCode.NotFound, false), (icon.StatusCode, login.IsDone));
        // Announces 40 bytes, sends 9 and hangs up. Neither this nor the icon request may end the
        // login.
        BreakOff("POST / HTTP/1.1\r\nHost: 127.0.0.1\r\nContent-Length: 40\r\n\r\ncode=half");

        var answer = await browser.PostAsync("", new StringContent(reply), TestContext.Current.CancellationToken);
        WaitFor(login);
        Assert.Contains("<h1>Nobody has logged in</h1>", await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.IsType<KivoIDAuthenticationException>(login.Error);
    }

    [Fact]
    public void WithoutABrowserTheLoginEndsAtOnce()
    {
        // The second argument reports that no browser could be opened.
        World.Browser.Desktop = (_, failed) => failed();

        var page = ((KivoIDService)Id).PerformBrowserAction("https://account.maker.test/", $"http://127.0.0.1:{free}");
        WaitFor(page);

        Assert.IsType<KivoIDAuthenticationException>(page.Error);
    }

    private static TcpListener Listen()
    {
        // Port 0 lets the system choose a free port.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return listener;
    }

    private static int PortOf(TcpListener listener) => ((IPEndPoint)listener.LocalEndpoint).Port;

    private void BreakOff(string request)
    {
        using var browser = new TcpClient("127.0.0.1", free);
        browser.GetStream().Write(Encoding.ASCII.GetBytes(request));
    }

    /// <summary>
    /// Gives the world tiny steps of 0.02 simulated seconds again and again, for up to 30 real
    /// seconds.
    /// </summary>
    private void WaitFor(Promise promise) => Assert.True(SpinWait.SpinUntil(() => World.StepUntil(() => promise.IsDone, seconds: 0.02), TimeSpan.FromSeconds(30)));
}
