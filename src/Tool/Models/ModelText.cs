/*
 * Turns a model's text into a Model, line by line and in order. Read feeds each line to ReadLine,
 * which matches its words and changes the model, sets the state that later bricks take on, or
 * hands a brick to AddBrick. That state is the open step, the group and the beside mark, so order
 * matters: a group has to be declared before a line names it, and a stage before its first brick.
 * Names are looked up through Known, and Fault puts the line reached into each message.
 */
using System.Globalization;
using System.Numerics;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models;

/// <summary>Reads the text of a model, which docs/models.md describes.</summary>
internal sealed class ModelText
{
    private static readonly Dictionary<string, Vector3> Directions = new()
    {
        ["right"] = Vector3.UnitX,
        ["left"] = -Vector3.UnitX,
        ["up"] = Vector3.UnitY,
        ["down"] = -Vector3.UnitY,
        ["front"] = Vector3.UnitZ,
        ["back"] = -Vector3.UnitZ,
    };

    private readonly Model model;
    /// <summary>
    /// The step that takes the next brick. It is null until a brick needs it, so several blank
    /// lines in a row make no empty steps.
    /// </summary>
    private List<Brick>? step;
    private string? group;
    private bool isBeside;
    private int line;

    private ModelText(Model model) => this.model = model;

    /// <summary>The pose with changes as a model's text writes them.</summary>
    public static Pose Changed(Model model, Pose pose, IEnumerable<string> changes) => changes.Aggregate(pose, new ModelText(model).Changed);

    /// <exception cref="FormatException">A line can't be read. Whether the model can be built is for the rules to say.</exception>
    public static Model Read(string name, string text)
    {
        var reader = new ModelText(new Model(name));
        foreach (var line in text.Split('\n'))
            reader.ReadLine(line);

        // These two checks wait for the last line, since bricks may come long after their group.
        // Their message therefore names the last line, not the place of the mistake.
        if (!reader.model.Bricks.Any())
            throw reader.Fault("The model has no bricks.");

        if (reader.model.Groups.Keys.Except(reader.model.Bricks.Select(brick => brick.Group)).FirstOrDefault() is { } empty)
            throw reader.Fault($"The group \"{empty}\" has no bricks.");

        return reader.model;
    }

    private void ReadLine(string text)
    {
        line++;
        // A blank line ends the step, the group and the beside mark together. A line with only a #
        // comment is not blank, so it can stand inside a step without ending it.
        if (string.IsNullOrWhiteSpace(text))
            (step, group, isBeside) = (null, null, false);

        // Trimming also drops the carriage return that splitting at \n leaves on Windows line
        // ends. The order of the cases counts: fixed words come first, then devices, which take no
        // colour, then coloured bricks.
        switch (text.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            case []:
                break;
            case ["view", var turn, var tilt]:
                model.View = new View(Number(turn), Number(tilt));
                break;
            // The slice matches no word or one, so the range of the swing may be left out and is
            // then null. Two or more words there fail the match.
            case ["group", var name, "on", var drive, .. { Length: < 2 } swing]:
                model.Groups[name] = new Group(name, DriveOf(drive), swing is [var range] ? Range(range) : null);
                break;
            case ["pose", var name, .. var changes]:
                model.Poses[name] = changes.Aggregate(model.Portrait, Changed);
                break;
            case ["stage", var name]:
                model.Stages.Add(new BuildStage(name));
                // The next brick opens a step in the new stage. The group and the beside mark stay
                // as they are until a blank line.
                step = null;
                break;
            case ["in", var name]:
                group = KnownGroup(name);
                break;
            case ["beside"]:
                isBeside = true;
                break;
            case [var device, var x, var y, var z, .. var rest] when Shapes.All.FirstOrDefault(shape => shape.IsDevice && shape.Name == device) is { } shape:
                AddBrick(shape, Paint.White, PlaceOf(x, y, z), rest);
                break;
            case [var colour, var shape, var x, var y, var z, .. var rest]:
                AddBrick(ShapeOf(shape), Known(Paint.OfBricks, colour, "colour"), PlaceOf(x, y, z), rest);
                break;
            default:
                throw Fault("Write a brick as: COLOUR SHAPE X..X Y..Y Z..Z [FACING [TOP]] [both]");
        }
    }

    private void AddBrick(Shape shape, Vector3 paint, Bounds place, string[] words)
    {
        var isPair = words is [.., "both"];
        var directions = Array.ConvertAll(isPair ? words[..^1] : words, word => Known(Directions, word, "direction"));
        var facing = directions is [var first, ..] ? first : Vector3.UnitZ;
        // Without a second word the top is up. A brick that faces up or down can't have that, so
        // its top goes to the back when it faces up (-1 × front) and to the front when it faces
        // down.
        var top = directions is [_, var second] ? second : facing.Y == 0 ? Vector3.UnitY : -facing.Y * Vector3.UnitZ;
        // All directions are unit vectors along an axis, so the product is 0 only at a right
        // angle. "up down" gives -1 and is refused.
        if (directions.Length > 2 || Vector3.Dot(facing, top) != 0)
            throw Fault("Give the way that it faces and, at a right angle to that, the way of its top.");

        var brick = new Brick(shape, paint, place, facing, top) { Group = group, IsBeside = isBeside, Line = line };
        if (shape.OnlySize is { } size && brick.Size != size)
            throw Fault($"The {shape.Name} is {size.X} wide, {size.Y} high and {size.Z} deep, seen from its face.");

        if (step is null)
            (model.Stages.LastOrDefault() ?? throw Fault("Begin a stage before the first brick.")).Steps.Add(step = []);

        step.Add(brick);
        if (!isPair)
            return;

        // Mirrors in the plane x = 0. A place of 1..3 becomes -1 and -3, whose order is reversed,
        // so the bounds are taken anew around both corners. Both bricks carry the same line
        // number, by which PagePlanner knows a pair and tries to keep it on one page.
        var mirror = new Vector3(-1, 1, 1);
        step.Add(new Brick(shape, paint, Bounds.Around([place.Min * mirror, place.Max * mirror]), facing * mirror, top * mirror) { Group = group, Line = line });
    }

    private Pose Changed(Pose pose, string change) => change.Split('=') switch
    {
        ["eyes", "shut"] => pose with { EyesShut = true },
        ["light", var colour] => pose with { Light = Known(Paint.OfBricks, colour, "colour") },
        [var name, var degrees] => pose.With(KnownGroup(name), Number(degrees)),
        _ => throw Fault("A pose is made of GROUP=DEGREES, eyes=shut and light=COLOUR."),
    };

    private Bounds PlaceOf(params string[] ranges)
    {
        var ends = Array.ConvertAll(ranges, Range);
        // Cells go in halves: 1.5 leaves no remainder, 1.2 does. Range has already made sure that
        // each side is longer than zero.
        if (ends.Any(range => range.From % 0.5f != 0 || range.To % 0.5f != 0))
            throw Fault("Bricks lie on the grid: give whole and half cells.");

        return new Bounds(new(ends[0].From, ends[1].From, ends[2].From), new(ends[0].To, ends[1].To, ends[2].To));
    }

    private (float From, float To) Range(string text) => text.Split("..") is [var from, var to] && Number(from) < Number(to)
        ? (Number(from), Number(to))
        : throw Fault($"\"{text}\" is no range such as -1..2.5, with the smaller number first.");

    /// <summary>
    /// The invariant culture reads 2.5 alike on every machine. TryParse also takes NaN and
    /// infinity, which IsFinite turns away.
    /// </summary>
    private float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : throw Fault($"\"{text}\" is no number.");

    private Drive DriveOf(string word) => Known(Enum.GetValues<Drive>().ToDictionary(drive => $"{drive}", StringComparer.OrdinalIgnoreCase), word, "drive");

    /// <summary>
    /// Devices are left out, so one written with a colour is refused here and isn't among the
    /// shapes that the message lists.
    /// </summary>
    private Shape ShapeOf(string word) => Known(Shapes.All.Where(shape => !shape.IsDevice).ToDictionary(shape => shape.Name), word, "shape");

    private string KnownGroup(string word) => Known(model.Groups, word, "group").Name;

    private T Known<T>(IReadOnlyDictionary<string, T> known, string word, string kind) =>
        known.TryGetValue(word, out var value) ? value : throw Fault($"\"{word}\" is no {kind}. There are: {string.Join(", ", known.Keys)}.");

    private FormatException Fault(string what) => new($"{model.Name}, line {line}: {what}");
}
