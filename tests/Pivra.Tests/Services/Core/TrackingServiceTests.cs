/*
 * Follows usage records from the moment they are written as JSON files until they are posted or
 * dropped. Tests start the app, track something, let time pass, and then read the folder through
 * Records or the posts through Calls. Skip moves the wall clock, on which sessions and the age of
 * files depend, while StepSeconds also lets the game time pass that the regular posts need.
 */
using System.Text.Json.Nodes;
using Engine.Web;
using Kivo.Core.Tracking;
using StandIns.Services;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Core;

public sealed class TrackingServiceTests : ServicesTest
{
    private ITrackingService Tracking => Root.trackingService;

    private string InstallRecord => Path.Combine(World.Folders.PersistentData, "installinfo.json");

    /// <summary>
    /// Built at each access, so it follows the World that Restart replaces.
    /// </summary>
    private DirectoryInfo Folder => new(Path.Combine(World.Folders.PersistentData, "trackingdata"));

    [Fact]
    public void EachMomentOfTheAppsLifeIsRecorded()
    {
        Start();
        Tracking.TrackNavigation("first");
        World.StepSeconds(12.3);
        Tracking.TrackNavigation("second");
        // Steps keep the moments of two records apart, since Records sorts by write time.
        World.Step();
        Tracking.TrackCustom("App Culture!", "target", new() { ["k"] = "v" });
        World.Step();
        World.RaisePaused(true);
        World.Step();
        Restart();

        // The time on a page is expected as a negative whole number, 12.3 seconds giving -13. The
        // name "App Culture!" is lowered, with its space turned into an underscore and its
        // exclamation mark into a hyphen. After the restart the launch is no longer the first, and
        // the page name is empty again.
        Assert.Equal(
            [
                "app.launch true  {}",
                """app.navigation  first {"prevpagename":"","timespent_on_page":"-1"}""",
                """app.navigation  second {"prevpagename":"first","timespent_on_page":"-13"}""",
                """custom.app_culture- target second {"k":"v"}""",
                "app.lifecycle true second {}",
                "app.quit  second {}",
                "app.launch false  {}",
            ],
            Records().Select(Entry).Select(entry => $"{entry["action"]} {entry["action_target"]} {entry["pagename"]} {entry["parameters"]!.ToJsonString()}"));
    }

    [Fact]
    public void AfterEightHoursANewSessionBegins()
    {
        Start();
        var first = (string?)Records()[0]["sessionid"];
        // Long enough to end the session and also to pass a full day, which makes
        // days_since_install 1 below.
        Skip(TimeSpan.FromHours(25));

        Tracking.TrackCustom("late", null);

        var late = Records().FindAll(record => (string?)record["sessionid"] != first).ConvertAll(Entry);
        Assert.Equal(["app.cyclesession", "custom.late"], late.Select(entry => (string?)entry["action"]).Order());
        Assert.All(late, entry => Assert.Equal((0, 1), ((int)entry["seconds_since_launch"]!, (int)entry["days_since_install"]!)));
    }

    /// <summary>
    /// The install's number is 500 and must lie below the configured sampling: 500 shuts it out,
    /// 501 lets it in. A sampling that is no number doesn't limit anything, and the override can
    /// turn on what the main switch turns off.
    /// </summary>
    [Theory]
    [InlineData(1, "0", "500", false)]
    [InlineData(1, "0", "501", true)]
    [InlineData(1, "0", "half", true)]
    [InlineData(0, "0", "", false)]
    [InlineData(0, "1", "", true)]
    public void ConfigurationAndSamplingCanRuleTrackingOut(int isOn, string isOverridden, string sampling, bool tracks)
    {
        // Written before Start, so that the app takes this number instead of drawing one.
        File.WriteAllText(InstallRecord, """{"InstallTime":"2025-12-01T10:00:00.5+01:00","SamplingRnd":500}""");
        var document = ConfigurationService.Document("en-US");
        var fields = document["configuration"]!;
        (fields["kivotracking"], fields["customvalues"]!["kivotrackingenabledoverride"], fields["trackingsampling"]) = (isOn, isOverridden, sampling);
        Server.Faults.Add("/go/", Fault.Instead(_ => new WebAnswer(200, document.ToJsonString())));

        Start();
        Tracking.TrackCustom("later", null);

        // When tracking is on, the two records are the launch and "later".
        Assert.Equal(tracks ? 2 : 0, Records().Count);
        Assert.Contains("TRACKING = " + tracks, Logged);
    }

    [Fact]
    public void WithoutConsentNothingLeavesAndOldFilesGoWhateverTheServerSays()
    {
        Start();
        Tracking.TrackCustom("private", null);
        Server.Faults.Add(Hosts.Tracking, Fault.Status(500));
        // With the 61 seconds the records are about 5 hours 55 minutes old and stay. The next skip
        // and minute take them past 6 hours, and they go, although each post is answered with 500.
        Skip(TimeSpan.FromHours(5.9));
        World.StepSeconds(61);
        Assert.Equal(2, Records().Count);

        Skip(TimeSpan.FromHours(0.1));
        World.StepSeconds(61);

        Assert.Empty(Records());
        Assert.Equal(["[]", "[]"], Calls(Hosts.Tracking).Select(call => call.BodyText));
    }

    [Fact]
    public void WithConsentTheOldestAreSentAsOneSessionAndGoOnlyOnOk()
    {
        Start();
        for (var i = 1; i < 60; i++, World.Step())
            Tracking.TrackCustom($"{i}", null);
        File.WriteAllText(Path.Combine(Folder.FullName, "broken.json"), "{}");
        // Made the oldest file, so that it falls into the first batch.
        File.SetLastWriteTimeUtc(Path.Combine(Folder.FullName, "broken.json"), World.Clock.UtcNow.AddHours(-1));
        Tracking.ConsentToTrack(true);
        Server.Faults.Add(Hosts.Tracking, Fault.Nonsense, times: 1);

        World.StepSeconds(60);
        // The launch, 59 events and the broken file: an answer that makes no sense removes none of
        // them.
        Assert.Equal(61, Folder.GetFiles().Length);
        World.StepSeconds(60);

        var session = Assert.Single(JsonNode.Parse(Calls(Hosts.Tracking)[^1].BodyText)!.AsArray())!;
        Assert.Equal("pivra", (string?)session["experience"]);
        Assert.Equal(["app.launch", .. Enumerable.Range(1, 51).Select(i => $"custom.{i}")], session["data"]!.AsArray().Select(entry => (string?)entry!["action"]));
        // Events 52 to 59 remain. The broken file left with the batch, though nothing of it was
        // sent.
        Assert.Equal(8, Folder.GetFiles().Length);
    }

    [Fact]
    public void APauseStopsThePostsAndAResumePostsAtOnceUnlessOneIsUnderWay()
    {
        Start();
        Server.Faults.Add(Hosts.Tracking, Fault.Hang);
        World.RaisePaused(true);
        World.StepSeconds(61);
        Assert.Single(Calls(Hosts.Tracking));

        // Two rounds of pause and resume raise the total only from one to two: answers hang, so
        // the post from one resume is still open when the next comes two frames later.
        for (var resumes = 0; resumes < 2; resumes++, World.Step(2))
        {
            World.RaisePaused(true);
            World.RaisePaused(false);
        }

        Assert.Equal(2, Calls(Hosts.Tracking).Count);
    }

    [Fact]
    public void FilesThatCannotBeReadOrWrittenDoNotStopTheStart()
    {
        File.WriteAllText(InstallRecord, "{\"Install");
        // A file in the folder's place keeps the folder from being created.
        File.WriteAllText(Folder.FullName, "in the folder's way");

        Start();

        Assert.InRange((int)JsonNode.Parse(File.ReadAllText(InstallRecord))!["SamplingRnd"]!, 1, 1000);
        Assert.NotNull(Root.applicationConfigurationGuard);
        Assert.Contains(Logged, line => line.StartsWith("A tracking file could not be used"));
    }

    /// <summary>
    /// Each file holds a session with exactly one entry; more or fewer fail the test.
    /// </summary>
    private static JsonNode Entry(JsonNode record) => Assert.Single(record["data"]!.AsArray())!;

    /// <summary>
    /// Oldest first. GetFiles throws if the folder is missing, so this needs a started app.
    /// </summary>
    private List<JsonNode> Records() => [.. Folder.GetFiles().OrderBy(file => file.LastWriteTimeUtc).Select(file => JsonNode.Parse(File.ReadAllText(file.FullName))!)];
}
