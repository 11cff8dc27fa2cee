using System.Runtime.CompilerServices;
using Engine.Files;
using Newtonsoft.Json.Linq;
using Tool.Commands;
using Tool.Course;
using Tool.Models;

namespace Tool.Tests;

public sealed class CourseTests
{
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
    [InlineData("show/hello")]
    [InlineData("freeplay/freeplay")]
    public void PositionsWithoutACalibrationAreRefused(string activity)
    {
        var (source, copy) = (Path.Combine(ContentFolder(), "course"), Directory.CreateTempSubdirectory("course-"));
        foreach (var file in Directory.GetFiles(Path.Combine(source, "Halixo"), "*.txt", SearchOption.AllDirectories))
        {
            var text = File.ReadAllText(file);
            var target = Path.Combine(copy.FullName, Path.GetRelativePath(source, file));
            SafeFile.Write(target, target == Path.GetFullPath($"Halixo/{activity}/activity.txt", copy.FullName) ? text.Replace("calibration", "#") : text);
        }

        var course = new ModelCourse(Path.Combine(copy.FullName, "Halixo"));
        copy.Delete(recursive: true);

        Assert.Contains("name a calibration", Assert.Throws<FormatException>(() => course.CheckMoves(ModelShelf.Shipped)).Message);
    }

    private static List<Card.Line> Lines(params string[] texts) => [.. texts.Select((text, i) => new Card.Line(text, "a.txt", i + 1))];

    private static string ContentFolder([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(thisFile, "../../../content"));
}
