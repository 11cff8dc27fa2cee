using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Tool.Commands;
using Tool.Course;
using Tool.Models;

namespace Tool.Tests;

public sealed class CourseTests
{
    private const string Drive = "GettingStarted/firststeps/drive/activity.txt";
    private const string Twirl = "GettingStarted/blocks/Twirl.txt";

    [Fact]
    public void WhatShipsIsWhatTheTextsSay()
    {
        var content = ContentFolder();
        var courses = Directory.GetDirectories(Path.Combine(content, "course")).Select(folder => new ModelCourse(folder)).ToList();

        var stale = CourseCommand.Measure(content, courses)
            .Where(record => !File.Exists(Path.Combine(content, record.Path)) || File.ReadAllText(Path.Combine(content, record.Path)).TrimEnd() != record.Json.ToString())
            .Select(record => record.Path);

        Assert.True(!stale.Any(), $"Run the tool's command \"course\" for: {string.Join(", ", stale)}");
    }

    [Fact]
    public void AStripIsReadWithItsValuesLanesAndFollowingLines()
    {
        var (_, strip) = Assert.Single(StripText.ReadAll(Lines("  If(Less(Sensor, -4))[", "    Play(_, true)", "    ][ ] End")));

        var expected = """
            {"instructions": [
              {"operation": "If", "literalParams": [null],
               "blockParams": [{"operation": "Less", "literalParams": [null, -4.0], "blockParams": [{"operation": "Sensor"}, null]}],
               "innerSequences": [{"instructions": [{"operation": "Play", "literalParams": [null, true]}]}, {"instructions": []}]},
              {"operation": "End"}]}
            """;
        Assert.Equal(JToken.Parse(expected).ToString(), strip.ToString());
    }

    [Theory]
    [InlineData("Loop[ Play", "A bracket isn't closed.")]
    [InlineData("Play(1", "A bracket isn't closed.")]
    [InlineData("Play ]", "\"]\" closes no lane.")]
    [InlineData("Play(1x)", "\"1x\" is no number.")]
    public void AFaultIsToldWithItsLine(string text, string fault) =>
        Assert.Equal("a.txt, line 2: " + fault, Assert.Throws<FormatException>(() => StripText.ReadAll(Lines("Start", text)).ToList()).Message);

    [Theory]
    [InlineData("Cat", "DrivebasePortASpeedPosition(50, 45) DrivebasePortBSpeedPosition(50, 45)", null)]
    [InlineData("Cat", "DrivebasePortASpeedPosition(50, -21)", "right-paw")]
    [InlineData("Cat", "LoopForever[ DrivebasePortBSpeedPosition(50, -21) ]", "left-paw")]
    [InlineData("Cat", "DrivebaseBothSpeedSteeringDegrees(50, 0, 10)", "right-paw")]
    [InlineData("Vehicle", "DrivebaseBothSpeedSteering(50, 0) EncMotorSpeedPosition(50, 60)", null)]
    [InlineData("Vehicle", "EncMotorSpeedPosition(50, -1)", "ladder")]
    [InlineData("Vehicle", "EncMotorSpeedDuration(50, 1)", "ladder")]
    public void AMoveThatWouldStrainTheModelIsRefused(string model, string strip, string? group)
    {
        var fault = Record.Exception(() => new MoveRules(ModelShelf.Shipped[model]).Enforce([Lines(strip)]));

        Assert.Equal(group, fault?.Message.Split('"')[1]);
    }

    [Theory]
    [InlineData("Halixo/show/hello/activity.txt", "calibration", "#", "name a calibration")]
    [InlineData("Halixo/freeplay/freeplay/activity.txt", "calibration", "#", "name a calibration")]
    [InlineData(Drive, "tutorial", "program\n  Start EncMotorSpeedPosition(50, 10)\ntutorial", "name a calibration")]
    [InlineData(Drive, "tools wave", "tools wave\ntools undo", "line 6: \"tools\" stands in line 5 already.")]
    [InlineData(Drive, "  drag Start", "\tdrag Start:first", "line 11: \"first\" is no number.")]
    [InlineData(Twirl, "Plain 1", "Plain 1 1-9", "line 4: Write: input")]
    [InlineData(Twirl, "][ PlaySound(702) ]", "]", "line 7: Write: ForkJoin[ … ][ … ]")]
    [InlineData(Twirl, "PlaySound(702)", "PlaySound[ WaitForTime ]", "line 7: PlaySound has no lane.")]
    [InlineData(Twirl, "PlaySound(702)", "PlaySound(WaitForTime)", "line 7: These blocks don't fit together so.")]
    [MayLog("ProjectDeserializer")]
    public void AFaultyTextIsRefusedAndChangesNoContent(string file, string old, string written, string fault)
    {
        using var draft = new Draft(file.Split('/')[0]);
        File.WriteAllText(draft[file], File.ReadAllText(draft[file]).Replace(old, written));

        Assert.Contains(fault, draft.Refusal());
    }

    [Fact]
    public void ABlockWhoseTextIsGoneCannotBeUsed()
    {
        using var draft = new Draft("GettingStarted");
        File.Delete(draft[Twirl]);

        Assert.Contains("There is no block /GettingStarted/Twirl.", draft.Refusal());
    }

    [Fact]
    public void ActivitiesThatWouldOverwriteEachOtherAreRefused()
    {
        using var draft = new Draft("Cat");
        Directory.Move(draft["Cat/dayandnight/nap"], draft["Cat/dayandnight/hungry"]);

        Assert.Contains("need folders of different names", draft.Refusal());
    }

    private static List<Card.Line> Lines(params string[] texts) => [.. texts.Select((text, i) => new Card.Line(text, "a.txt", i + 1))];

    private static string ContentFolder([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(thisFile, "../../../content"));

    /// <summary>A content folder with the texts of one model, to be spoilt.</summary>
    private sealed class Draft : IDisposable
    {
        private readonly string home = Directory.CreateTempSubdirectory("course-").FullName;

        public Draft(string model)
        {
            foreach (var folder in (string[])[$"course/{model}", "models", "streaming/ZIB"])
                CourseCommand.Copy(folder, ContentFolder(), home);
        }

        public string this[string path] => Path.Combine(home, "course", path);

        public string Refusal()
        {
            var before = Records();
            var fault = Assert.Throws<FormatException>(() => new CourseCommand().Run([home]));
            Assert.Equal(before, Records());
            return fault.Message;
        }

        public void Dispose() => Directory.Delete(home, recursive: true);

        private string[] Records() => [.. Directory.GetFiles(home, "*.json", SearchOption.AllDirectories).Order().Select(File.ReadAllText)];
    }
}
