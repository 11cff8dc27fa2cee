/*
 * Parses the text of strips into JSON by recursive descent. ReadAll joins the lines of a strip and
 * gives them to a reader, whose constructor cuts them into a queue of words. ReadSequence and
 * ReadBlock call each other's results together while they consume that queue, so the order of
 * their calls is the order of the text. Results come lazily: a mistake in a later strip surfaces
 * when the enumeration gets there.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Tool.Course;

/// <summary>Reads a strip such as <c>Start CountLoop(3)[ PlaySound(104) WaitForTrue(LessThanOperator(VisionProximitySensor, 4)) ]</c>.</summary>
internal sealed partial class StripText
{
    private readonly Card.Line line;
    private readonly Queue<string> words;

    private StripText(Card.Line line, string text) => (this.line, words) = (line, new Queue<string>(Word().Matches(text).Select(match => match.Value)));

    private string? Next => words.TryPeek(out var word) ? word : null;

    /// <summary>A strip for each line; one that is indented further goes on with the strip above.</summary>
    public static IEnumerable<(Card.Line Line, JObject Strip)> ReadAll(List<Card.Line> lines)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            var (first, text) = (lines[i], lines[i].Text);
            // Compared with the first line of the strip, not the one just above. Advancing i here
            // keeps the outer loop from reading these lines again as strips of their own.
            while (i + 1 < lines.Count && lines[i + 1].Indent > first.Indent)
                text += lines[++i].Text;

            var reader = new StripText(first, text);
            var strip = reader.ReadSequence();
            // ReadSequence stops at the end or at a "]", so any word left over is a "]" without
            // its "[".
            yield return reader.Next is null ? (first, strip) : throw first.Fault("\"]\" closes no lane.");
        }
    }

    /// <summary>Those in lanes and in other blocks' values too.</summary>
    public static JObject[] BlocksIn(JObject strip) => [.. strip.Descendants().OfType<JObject>().Where(found => found.ContainsKey("operation"))];

    public static IEnumerable<string> TypesIn(List<Card.Line> program) => ReadAll(program).SelectMany(read => BlocksIn(read.Strip)).Select(block => (string)block["operation"]!);

    /// <summary>
    /// Brackets are words by themselves, while spaces and commas just separate: "A(3, 4)" gives A,
    /// (, 3, 4 and ).
    /// </summary>
    [GeneratedRegex(@"[()\[\]]|[^\s()\[\],]+")]
    private static partial Regex Word();

    private JObject ReadSequence()
    {
        var instructions = new JArray();
        // The "]" stays in the queue for the caller, which knows whether a lane is open.
        while (Next is not (null or "]"))
        {
            var instruction = ReadBlock();
            var lanes = new JArray();
            // Lanes may follow one another: "A[ B ][ C ]" gets two inner sequences.
            while (TryTake("["))
            {
                lanes.Add(ReadSequence());
                Take("]");
            }

            if (lanes.Count > 0)
                instruction["innerSequences"] = lanes;
            instructions.Add(instruction);
        }

        return new JObject { ["instructions"] = instructions };
    }

    private JObject ReadBlock()
    {
        var block = new JObject { ["operation"] = Take() };
        if (!TryTake("("))
            return block;

        // Both arrays grow together, so an index means the same parameter in each.
        // "LessThanOperator(VisionProximitySensor, 4)" gives the literals null, 4 and the plugged
        // values block, null.
        var (literals, plugged) = (new JArray(), new JArray());
        while (!TryTake(")"))
        {
            // At the end of the text Next is null and no block, so ReadLiteral runs and its Take
            // reports the open bracket instead of looping on.
            var isBlock = Next is [not ('-' or '_' or >= '0' and <= '9'), ..] and not ("true" or "false");
            plugged.Add(isBlock ? ReadBlock() : JValue.CreateNull());
            literals.Add(isBlock ? JValue.CreateNull() : ReadLiteral());
        }

        block["literalParams"] = literals;
        if (plugged.Any(value => value is JObject))
            block["blockParams"] = plugged;
        return block;
    }

    private JValue ReadLiteral() => Take() switch
    {
        "_" => JValue.CreateNull(),
        "true" => new JValue(true),
        "false" => new JValue(false),
        var number => new JValue(line.Number(number)),
    };

    /// <summary>
    /// Leaves the queue as it is when another word, or none, comes next.
    /// </summary>
    private bool TryTake(string word) => Next == word && words.TryDequeue(out _);

    private string Take(string? wanted = null) =>
        words.TryDequeue(out var word) && (wanted is null || word == wanted) ? word : throw line.Fault("A bracket isn't closed.");
}
