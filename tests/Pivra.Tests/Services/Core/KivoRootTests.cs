/*
 * Checks what the services' root does while it starts and just after: a second root gives way,
 * offline mode keeps requests back, connectivity changes are told, and a settings file may replace
 * the hosts. Whatever has to shape the start, such as a setting or a file, is put in place before
 * Start, which loads the scene and steps ten frames. Calls then shows which requests went out in
 * this run.
 */
using Engine.Objects;
using Engine.Web;
using Kivo;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Core;

public sealed class KivoRootTests : ServicesTest
{
    [Fact]
    public void ASecondRootDestroysItselfAndTakesNothingOver()
    {
        Start();
        var (root, texts, asked) = (Root, LocalizationManager.Instance, Calls().Count);

        var second = World.Instantiate(World.Resources.Load<Template>(ServicesBlueprints.RootTemplate)!);
        World.Step(5);

        Assert.False(second.IsAlive());
        Assert.Same(root, Root);
        Assert.Same(texts, LocalizationManager.Instance);
        Assert.Equal(asked, Calls().Count);
    }

    [Fact]
    public void InOfflineModeAllIsBuiltAndNothingIsSent()
    {
        Settings<CoreConfiguration>().OfflineMode = true;
        Start();

        // Nothing is stepped between adding this handler and the check of final, so the event has
        // to hand an already loaded configuration to a late subscriber.
        ApplicationConfiguration? final = null;
        Root.configurationManager.FinalApplicationConfigurationLoaded += configuration => final = configuration;
        var refusal = Assert.IsType<CoreNetworkException>(Http.Get(new Uri(Hosts.WebSite)).Error);

        Assert.NotNull(final);
        Assert.Equal((200, ""), (refusal.Response.Status, refusal.Message));
        Assert.False(Await(Root.networkManager.ConnectivityService.CheckConnectivity()));
        Assert.Empty(Calls());
    }

    [Fact]
    public void ConnectivityIsToldOnlyWhenItChanges()
    {
        Start();
        var connectivity = Root.networkManager.ConnectivityService;
        var told = new List<bool>();
        connectivity.ConnectivityChanged += told.Add;

        Server.Switches.NoNetwork = true;
        Assert.False(Await(connectivity.CheckConnectivity()));
        Server.Switches.NoNetwork = false;
        // The fault holds for one request. The network is back, but a 503 still counts as no
        // connection; the state stays false and isn't told again. Three checks therefore give two
        // events.
        Server.Faults.Add(Hosts.WebSite, Fault.Status(503), times: 1);
        Assert.False(Await(connectivity.CheckConnectivity()));
        Assert.True(Await(connectivity.CheckConnectivity()));

        Assert.Equal([false, true], told);
    }

    /// <summary>
    /// A misspelt key, a value that isn't a web address and broken JSON each rule the file out.
    /// </summary>
    [Theory]
    [InlineData("""{ "WebSite": "https://real.test/" }""", true)]
    [InlineData("""{ "WebSight": "https://real.test/" }""", false)]
    [InlineData("""{ "WebSite": "/etc/passwd" }""", false)]
    [InlineData("{", false)]
    [MayLog("ServiceAddresses")]
    public void TheSettingsFileSetsHostsUnlessItIsFaulty(string settings, bool isUsed)
    {
        var asked = false;
        World.Web.StandInFor("real.test", _ =>
        {
            asked = true;
            return Task.FromResult(new WebAnswer(200));
        });
        File.WriteAllText(Path.Combine(World.Folders.PersistentData, "services.json"), settings);

        Start();

        Assert.Equal(isUsed, asked);
        Assert.Equal(isUsed, Root.resourcesManager.CoreConfiguration.Addresses.AreFromFile);
        Assert.Equal(!isUsed, Logged.Exists(line => line.Contains("services.json is ignored")));
    }
}
