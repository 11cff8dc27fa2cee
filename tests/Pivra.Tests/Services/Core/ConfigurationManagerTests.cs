using System.Text.Json.Nodes;
using Engine.Web;
using Kivo;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.UI;
using StandIns.Services.Accounts;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Core;

public sealed class ConfigurationManagerTests : ServicesTest
{
    private const string Download = "/go/app-configuration/";

    /// <summary>
    /// Looked up by name, because attribute arguments must be constants. The empty object comes
    /// with status 200 and a change date far ahead: if that date were kept, the next start would
    /// ask only for something newer still.
    /// </summary>
    private static readonly Dictionary<string, Fault> Failures = new()
    {
        ["unreachable"] = Fault.Unreachable,
        ["refused"] = Fault.Status(500),
        ["nonsense"] = Fault.Nonsense,
        ["empty object"] = Fault.Instead(_ => new WebAnswer(200, "{}").With("Last-Modified", "Fri, 01 Jan 2100 00:00:00 GMT")),
    };

    /// <summary>
    /// Looked up at each use, so that a test that restarts does not go on asking the manager of the
    /// run before.
    /// </summary>
    private ConfigurationManager Manager => Root.configurationManager;

    private static string CachedCopy => Path.Combine(ApplicationPaths.GetCachedConfigsPaths(), "ApplicationConfiguration");

    [Fact]
    public void TheBuiltInDocumentsAreThoseOfTheStandIns()
    {
        Start();

        foreach (var name in new[] { "ApplicationConfiguration", "OpenIDConfiguration", "UrlConfiguration" })
        {
            var downloaded = JsonNode.Parse(File.ReadAllText(Path.Combine(ApplicationPaths.GetCachedConfigsPaths(), name)));
            // The comparison ignores layout and the order of properties, so only the content of
            // the served and the bundled document has to agree.
            Assert.True(JsonNode.DeepEquals(downloaded, JsonNode.Parse(TextFileUtility.ReadAllTextOfBundledFile($"Kivo/Configuration/{name}Default")!)), name);
        }

        Assert.Equal("https://www.pivra.example/en-US/go/app-configuration/pivra/android?format=json", Assert.Single(Calls(Download)).Url);
    }

    /// <summary>
    /// The first start has no copy and asks without a date; the second sends one and is told that
    /// nothing is new, yet still raises the change event.
    /// </summary>
    [Fact]
    public void TheSecondStartAsksWhetherThereIsSomethingNewAndStillTellsOfIt()
    {
        Assert.Equal(["changed", "final", "late"], StartAndListen());
        Assert.Null(AskedSince());
        Quit();

        Assert.Equal(["changed", "final", "late"], StartAndListen());
        Assert.NotNull(AskedSince());
        Assert.Contains(Logged, line => line.StartsWith("No new configuration"));
    }

    [Theory]
    [InlineData("unreachable")]
    [InlineData("refused")]
    [InlineData("nonsense")]
    [InlineData("empty object")]
    [MayLog("ConfigurationManager")]
    public void AfterFailedDownloadsTheCopiesHoldAndTheNextStartGetsWhatIsNew(string failure)
    {
        ServeWith("experience", "Cached");
        Start();
        Quit();
        Server.Faults.Add("format=json", Failures[failure]);

        // No "changed" is heard, since the copies stay in force. Quit has removed the fault that
        // served "Cached", so only the failure meets this start, and Restart then finds the plain
        // server.
        Assert.Equal(["final", "late"], StartAndListen());
        Assert.Equal("Cached", Manager.applicationConfiguration.Experience);
        Assert.Equal(AccountDocuments.Issuer, Manager.openIDConfiguration!.Issuer);
        Assert.NotNull(Manager.urlConfiguration!.EditAccountPage);

        Restart();
        Assert.Equal("Pivra", Manager.applicationConfiguration.Experience);
    }

    /// <summary>
    /// Null stands for a missing copy. In both cases no date may be sent, because the answer
    /// "nothing new" would leave the app without a document. Only the broken copy is logged as
    /// corrupted.
    /// </summary>
    [Theory]
    [InlineData("{ broken")]
    [InlineData(null)]
    [MayLog("ConfigurationManager")]
    public void WithoutAValidCopyTheWholeDocumentIsAskedFor(string? copy)
    {
        Start();
        Quit();
        File.Delete(CachedCopy);
        if (copy is not null)
            File.WriteAllText(CachedCopy, copy);

        Start();

        Assert.Null(AskedSince());
        Assert.Equal(copy is not null, Logged.Contains("Cached application configuration is corrupted"));
        Assert.Equal("Pivra", new ApplicationConfiguration(File.ReadAllText(CachedCopy)).Experience);
    }

    [Fact]
    public void ALanguageChosenDuringTheDownloadGetsItsOwnDocumentAtTheNextStart()
    {
        Server.Faults.Add(Download, Fault.Slow(TimeSpan.FromSeconds(1)));
        Start();
        // The English document is still on its way when the language changes. The two seconds let
        // it arrive, so the next start must not ask for changes only, or the English copy would
        // stay.
        LocalizationManager.Instance!.ChangeLanguage(new Locale("de_DE"));
        World.StepSeconds(2);

        Restart();

        Assert.Null(AskedSince());
        Assert.Equal("de-DE", Manager.applicationConfiguration.ContentLanguage);
    }

    [Theory]
    [InlineData("http://www.pivra.example/x", "can only be used with the HTTPS protocol")]
    [InlineData("/x", "'/x' is invalid")]
    [InlineData("no address", "Reported error")]
    public void ABadAddressIsLoggedAndTheRestGoesOn(string address, string logged)
    {
        // The file replaces the address of the configuration, so it has to be there before the
        // start. Loading still reaches its final event and asks for the account documents once.
        File.WriteAllText(Path.Combine(World.Folders.PersistentData, ServiceAddresses.FileName), $$"""{ "ApplicationConfigurationURL": "{{address}}" }""");

        Assert.Equal(["final", "late"], StartAndListen());
        Assert.Contains(Logged, line => line.Contains(logged));
        Assert.Single(Calls(AccountDocuments.Discovery));
    }

    [Fact]
    [MayLog("ConfigurationManager")]
    public void ACopyThatCannotBeWrittenIsInForceAllTheSame()
    {
        // A directory with the name of the copy makes writing the file fail.
        Directory.CreateDirectory(CachedCopy);
        ServeWith("experience", "Fresh");

        Assert.Equal(["changed", "final", "late"], StartAndListen());
        Assert.Equal("Fresh", Manager.applicationConfiguration.Experience);
    }

    [Fact]
    public void AnAccountServiceThatHasMovedIsFollowedInTheSameRun()
    {
        const string moved = "https://moved.example";
        var discovery = TextFileUtility.ReadAllTextOfBundledFile("Kivo/Configuration/OpenIDConfigurationDefault")!;
        // The three documents form a chain: the configuration names the new discovery address, and
        // the discovery document names the new issuer and its keys.
        Serve(Download, ConfigurationService.Document("en-US").ToJsonString().Replace(AccountDocuments.Discovery, moved + "/discovery"));
        Serve(moved + "/discovery", discovery.Replace(AccountDocuments.Issuer, moved));
        Serve(moved + "/.well-known/jwks", """{ "keys": [{ "kid": "moved" }] }""");
        // The old address answers a second late, after the new one, and that answer must not
        // replace the new documents.
        Server.Faults.Add(AccountDocuments.Discovery, Fault.Slow(TimeSpan.FromSeconds(1)));

        Start();
        World.StepSeconds(2);

        Assert.Equal(moved, Manager.openIDConfiguration!.Issuer);
        Assert.Equal("moved", Assert.Single(Manager.jWKSConfiguration!.keys).kid);
    }

    [Fact]
    public void OnceTheSettingsFileIsGoneNoCopyLeadsToRealServices()
    {
        var settings = Path.Combine(World.Folders.PersistentData, ServiceAddresses.FileName);
        File.WriteAllText(settings, """{ "ApplicationConfigurationURL": "https://real.example/configuration" }""");
        Serve("real.example/configuration", ConfigurationService.Document("en-US").ToJsonString().Replace("pivra.example", "real.example"));
        Start();
        // Shows that the first run did go to the other host; without this the last check would
        // prove little. That run also leaves a copy full of the other host's addresses.
        Assert.NotEmpty(Calls("account.real.example"));
        File.Delete(settings);

        Restart();

        Assert.Empty(Calls("real.example"));
    }

    [Fact]
    public void WithoutTheLoginServiceNoAccountDocumentIsLoaded()
    {
        Settings<ServicesConfiguration>().useLoginService = false;

        Start();

        Assert.Null(Manager.openIDConfiguration);
        Assert.Empty(Calls("account."));
    }

    /// <summary>
    /// The first start saves a configuration with the switch on. Without a network the second start
    /// cannot hear that it is off and goes by the copy; the third downloads the new one. The
    /// server's switches outlast Quit, so each is set back by hand.
    /// </summary>
    [Fact]
    public void TheKillSwitchHoldsWithoutANetworkUntilANewerConfigurationLiftsIt()
    {
        Server.Switches.KillSwitch = true;
        Assert.Contains("can't be used", Assert.Single(AlertsAfterStart()));

        Server.Switches.KillSwitch = false;
        Server.Switches.NoNetwork = true;
        Quit();
        Assert.Single(AlertsAfterStart());

        Server.Switches.NoNetwork = false;
        Quit();
        Assert.Empty(AlertsAfterStart());
    }

    /// <summary>
    /// An empty minimum sets no limit. 1.0 and 1.0.0 are treated alike, while 1.0.1 is already
    /// above the app's version.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("1.0", false)]
    [InlineData("1.0.0", false)]
    [InlineData("1", true)]
    [InlineData("1.0.1", true)]
    [MayLog("ApplicationConfiguration")]
    public void AnAppBelowTheMinimumVersionIsToldSo(string minimum, bool isTooOld)
    {
        ServeWith("minimumversion", minimum);

        Assert.Equal(isTooOld, AlertsAfterStart().Exists(message => message.Contains("too old")));
    }

    /// <summary>
    /// Demands exactly one download in the current run, since requests of earlier runs are no
    /// longer listed. Null means that the whole document was asked for.
    /// </summary>
    private string? AskedSince() => Assert.Single(Calls(Download)).Headers["If-Modified-Since"];

    private void Serve(string partOfAddress, string document) => Server.Faults.Add(partOfAddress, Fault.Instead(_ => new WebAnswer(200, document)));

    private void ServeWith(string key, string value)
    {
        var document = ConfigurationService.Document("en-US");
        document["configuration"]![key] = value;
        Serve(Download, document.ToJsonString());
    }

    private List<string> StartAndListen()
    {
        var heard = new List<string>();
        World.Scenes.LoadAdditive(ServicesBlueprints.Scene);
        // These handlers go on after the scene has brought the manager and before the first step,
        // so no event is missed. The last one is added when loading is over, so "late" shows that
        // a late listener is still told.
        Manager.FinalApplicationConfigurationLoaded += _ => heard.Add("final");
        Manager.ApplicationConfigurationChanged += _ => heard.Add("changed");
        World.Step(10);
        Manager.FinalApplicationConfigurationLoaded += _ => heard.Add("late");
        return heard;
    }

    private List<string> AlertsAfterStart()
    {
        Start();
        return World.FindComponents<AlertPopup>().ConvertAll(alert => alert.MessageLabel.Text);
    }
}
