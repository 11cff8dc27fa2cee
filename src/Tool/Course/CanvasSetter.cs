using System.Numerics;
using Newtonsoft.Json.Linq;
using Programming;

namespace Tool.Course;

/// <summary>Sets strips below each other as large as they really are, and aims the view at them. It needs a running app.</summary>
internal static class CanvasSetter
{
    private const float Gap = 0.5f;

    /// <summary>Half the height of what is seen at the usual zoom. The width is at least 4 : 3 of that.</summary>
    private const float UsualScale = 6;

    /// <summary>In the upper left, clear of the back button, and of the middle where a tutorial drops its first block.</summary>
    /// <param name="hasBubbleAtLeft">Moves it to the right for a briefing.</param>
    public static JObject ToWorkOn(List<Card.Line> lines, bool leavesRoom = false, bool hasBubbleAtLeft = false)
    {
        var (strips, size) = Stack(lines);
        var scale = Math.Clamp(MathF.Max(size.X / 2.4f, size.Y / 1.1f), UsualScale, 10);
        var corner = new Vector2(hasBubbleAtLeft ? -0.6f : -1.15f, leavesRoom ? 0.68f : 0.5f) * scale;
        return Canvas(strips, -corner, scale);
    }

    /// <summary>A hint's panel shows the upper three quarters of the view.</summary>
    public static JObject ForHint(List<Card.Line> lines)
    {
        var (strips, size) = Stack(lines);
        var scale = MathF.Max(2.5f, MathF.Max((size.X + Gap) * 3 / 8, (size.Y + Gap) * 2 / 3));
        return Canvas(strips, new Vector2(size.X / 2, -size.Y / 2 - scale / 4), scale);
    }

    /// <summary>All in one place, for as long as nothing can be measured.</summary>
    public static JObject Heap(List<Card.Line> lines) => Canvas([.. StripText.ReadAll(lines).Select(read => Placed(read.Strip, Vector2.Zero))], Vector2.Zero, UsualScale);

    /// <summary>The stack's upper left corner is the origin.</summary>
    private static (JArray Strips, Vector2 Size) Stack(List<Card.Line> lines)
    {
        var (strips, width, top) = (new JArray(), 0f, 0f);
        foreach (var (line, strip) in StripText.ReadAll(lines))
        {
            Complete(line, strip);
            Lay(line, strip);
            var seen = CanvasHandler.Instance.CurrentProgrammingCanvasView.CalculateCanvasContentWorldBounds();
            strips.Add(Placed(strip, new Vector2(seen.Size.X / 2 - seen.Center.X, top - seen.Center.Y - seen.Size.Y / 2)));
            (width, top) = (MathF.Max(width, seen.Size.X), top - seen.Size.Y - Gap);
        }

        return (strips, new Vector2(width, MathF.Max(0, -top - Gap)));
    }

    private static void Lay(Card.Line line, JObject strip)
    {
        try
        {
            CanvasHandler.Instance.LoadMainCanvas(Canvas([Placed(strip, Vector2.Zero)], Vector2.Zero, UsualScale).ToString());
        }
        catch (InvalidDataException)
        {
            throw line.Fault("These blocks don't fit together so.");
        }
    }

    /// <summary>Values that the text leaves out keep their defaults.</summary>
    private static void Complete(Card.Line line, JObject strip)
    {
        foreach (var block in StripText.BlocksIn(strip))
        {
            var type = (string)block["operation"]!;
            var definition = BlockDefinitionManager.Instance.GetBlockDefinition(type) ?? throw line.Fault($"There is no block {type}.");
            var lanes = (definition as IInstructionBlockDefinition)?.NumberOfInnerSequences ?? 0;
            if ((block["innerSequences"]?.Count() ?? 0) != lanes)
                throw line.Fault(lanes == 0 ? $"{type} has no lane." : $"Write: {type}{string.Concat(Enumerable.Repeat("[ … ]", lanes))}");

            var count = definition.ParameterDefinitions.Count;
            foreach (var values in new[] { block["literalParams"], block["blockParams"] }.OfType<JArray>())
            {
                if (values.Count > count)
                    throw line.Fault($"{type} takes {count} values.");
                while (values.Count < count)
                    values.Add(JValue.CreateNull());
            }
        }
    }

    private static JObject Canvas(JArray strips, Vector2 center, float scale) => new()
    {
        ["positionedSequences"] = strips,
        ["positionedDataBlocks"] = new JArray(),
        ["viewState"] = new JObject { ["position"] = Point(center), ["scale"] = Math.Round(scale, 2) },
    };

    private static JObject Placed(JObject strip, Vector2 position) => new() { ["position"] = Point(position), ["PositionedObject"] = strip };

    private static JObject Point(Vector2 point) => new() { ["x"] = Math.Round(point.X, 2) + 0.0, ["y"] = Math.Round(point.Y, 2) + 0.0 };
}
