/*
 * Checks which programs ProgramValidator lets through, which it refuses and in what words. A test
 * hands block JSON to Validate, which has Project wrap it into a main canvas of one sequence and
 * Check run a fresh validator over it. Refusal shows as a ProgramValidationException, while lesser
 * complaints come back as a list of warnings. Definition gives each composite block the type name
 * "twice", so block JSON can call it by that operation.
 */
using Coding.Tests.Model;
using Programming;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Coding.Tests.Persistence;

public sealed class ProgramValidatorTests : ProgramTest
{
    /// <summary>
    /// A composite block whose body needs both things its caller supplies: the count comes from
    /// Parameter-N1, and StripParameter-1 stands for the inner sequence. The "obsolete" tag is what
    /// makes each use give a warning.
    /// </summary>
    private const string Twice =
        """{ "blockType": 0, "numberOfInnerSequences": 1, "tags": ["obsolete"], "parameters": [{ "type": "Num" }], "canvas": { "positionedSequences": [{ "PositionedObject": { "instructions": [{ "operation": "Start" }, { "operation": "CountLoop", "blockParams": [{ "operation": "Parameter-N1" }], "innerSequences": [{ "instructions": [{ "operation": "StripParameter-1" }] }] }] } }] } }""";

    /// <summary>
    /// Passing means neither an exception nor a warning. The cases include a null literal, an empty
    /// inner sequence and a text among the literals. A text of length zero is swapped for a lone
    /// Start before it is validated.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{ "operation": "Start" }, { "operation": "CountLoop", "literalParams": [null], "innerSequences": [{ "instructions": [] }] }""")]
    [InlineData("""{ "operation": "Start" }, { "operation": "End" }""")]
    [InlineData("""{ "operation": "WaitForTime", "blockParams": [{ "operation": "GlobalVariableFetch", "literalParams": [1, 2] }] }""")]
    [InlineData("""{ "operation": "DrivebaseBothBrake", "literalParams": [1, "2"] }""")]
    public void What_fits_together_passes(string blocks) => Assert.Empty(Validate(blocks.Length == 0 ? """{ "operation": "Start" }""" : blocks));

    /// <summary>
    /// Messages are compared whole, so their wording is part of what is checked. Parameters are
    /// counted from 1 in them, and a block that heads an inner sequence is reported as snapping to
    /// &lt;parent&gt;.
    /// </summary>
    [Theory]
    [InlineData("", "Sequence cannot be empty")]
    [InlineData("""{ "operation": "Nothing" }""", "Unknown block: \"Nothing\"")]
    [InlineData("""{ "operation": "/Nothing" }""", "Unknown block: \"/Nothing\"")]
    [InlineData("""{ "operation": "TimerRead" }""", "Not an instruction block: \"TimerRead\"")]
    [InlineData("""{ "operation": "Parameter-N1" }""", "Block is not available in this context: \"Parameter-N1\"")]
    [InlineData("""{ "operation": "Start" }, { "operation": "EventStart" }""", "Invalid snap: \"Start\" -> \"EventStart\"")]
    [InlineData("""{ "operation": "End" }, { "operation": "DrivebaseBothBrake" }""", "Invalid snap: \"End\" -> \"DrivebaseBothBrake\"")]
    [InlineData(
        """{ "operation": "CountLoop", "innerSequences": [{ "instructions": [{ "operation": "Start" }] }] }""", "Invalid snap: <parent> -> \"Start\"")]
    [InlineData("""{ "operation": "CountLoop" }""", "Block \"CountLoop\" has wrong number of inner sequences (0 vs expected 1)")]
    [InlineData(
        """{ "operation": "WaitForTime", "literalParams": [1, 2] }""", "Block \"WaitForTime\" has wrong number of literal parameters (2 vs expected 1)")]
    [InlineData(
        """{ "operation": "WaitForTime", "blockParams": [null, null] }""", "Block \"WaitForTime\" has wrong number of block parameters (2 vs expected 1)")]
    [InlineData(
        """{ "operation": "WaitForTime", "literalParams": ["1"] }""", "Block \"WaitForTime\" has invalid literal parameter type for parameter #1")]
    [InlineData(
        """{ "operation": "WaitForTrue", "blockParams": [{ "operation": "TimerRead" }] }""",
        "Block \"WaitForTrue\" has invalid block parameter type for parameter #1")]
    [InlineData("""{ "operation": "WaitForTrue", "blockParams": [{ "operation": "Start" }] }""", "Not a reporter block: \"Start\"")]
    public void The_first_broken_rule_is_named(string blocks, string message) =>
        Assert.Equal(message, Assert.Throws<ProgramValidationException>(() => Validate(blocks)).Message);

    [Theory]
    [InlineData("Nothing", "Unknown block: \"Nothing\"")]
    [InlineData("Start", "Not an instruction block: \"Start\"")]
    [InlineData("WaitForTime", "Block \"WaitForTime\" is not allowed because it takes parameters")]
    [InlineData("ForkJoin", "Block \"ForkJoin\" is not allowed because it has inner sequences")]
    public void What_runs_without_a_canvas_stands_alone(string typeName, string message)
    {
        // The main canvas is valid, so only the backdrops can cause the refusal.
        var project = Project("""{ "operation": "Start" }""");
        // DrivebaseBothBrake comes first and is accepted; the message must therefore name the
        // second entry.
        project.program.backdrops = ["DrivebaseBothBrake", typeName];

        Assert.Equal("In backdrop sequence: " + message, Assert.Throws<ProgramValidationException>(() => Check(project)).Message);
    }

    [Fact]
    public void Blocks_of_ones_own_use_their_parameters_inside_only()
    {
        // The definition asks for one inner sequence, so the use has to bring one, though it may
        // be empty.
        const string use = """{ "operation": "twice", "innerSequences": [{ "instructions": [] }] }""";
        // Warnings are not merged: three uses give three equal entries.
        Assert.Equal(Enumerable.Repeat("Reference to obsolete block: 'twice'", 3), Validate($"{use}, {use}, {use}", Twice));

        // With a Bool as its only parameter the block has no numeric one, so Parameter-N1 in its
        // body refers to nothing.
        var withoutParameter = Twice.Replace("\"Num\"", "\"Bool\"");
        Assert.Equal(
            "Block is not available in this context: \"Parameter-N1\"",
            Assert.Throws<ProgramValidationException>(() => Validate(use, withoutParameter)).Message);
        // Both definitions get the name "twice" from Definition, which makes the second a
        // duplicate.
        Assert.Equal(
            "Reused composite block name: \"twice\"", Assert.Throws<ProgramValidationException>(() => Validate(use, Twice, Twice)).Message);
    }

    [Theory]
    [InlineData("\"numberOfInnerSequences\": -1", "Block \"twice\" can't have -1 inner sequences")]
    [InlineData("\"numberOfInnerSequences\": 3", "Block \"twice\" can't have 3 inner sequences")]
    [InlineData("\"parameters\": [{}, {}, {}, {}, {}, {}, {}, {}, {}, {}]", "Block \"twice\" can't have 10 parameters")]
    public void Blocks_of_ones_own_have_no_more_than_can_be_built(string member, string message)
    {
        // With two dollar signs only double braces are filled in, so the single ones remain JSON.
        var definition = $$"""{ {{member}}, "canvas": {} }""";
        Assert.Equal(message, Assert.Throws<ProgramValidationException>(() => Validate("""{ "operation": "Start" }""", definition)).Message);
        // The same limits hold for a block checked alone and for one in a project, even if the
        // project never uses it.
        Assert.Equal(message, Assert.Throws<ProgramValidationException>(() => new ProgramValidator().ValidateLibraryCompositeBlock(Definition(definition))).Message);
    }

    private static IReadOnlyList<string> Validate(string blocks, params string[] definitions) => Check(Project(blocks, definitions));

    /// <summary>
    /// A refusal passes through to the caller as an exception, so a returned list means the project
    /// was accepted.
    /// </summary>
    private static IReadOnlyList<string> Check(PProject project)
    {
        new ProgramValidator().ValidateProject(project, out var warnings);
        return warnings;
    }

    private static PProject Project(string blocks, params string[] definitions)
    {
        var canvas = $$"""{ "positionedSequences": [{ "PositionedObject": { "instructions": [{{blocks}}] } }] }""";
        var program = new PProgram(JsonParser.Parser.DeserializeJson<PCanvas>(canvas)!, null, null, null);
        // Metadata, folder and play canvas stay null, as the rules tested here do not depend on
        // them.
        return new PProject(null, null!, program, null, [.. definitions.Select(Definition)]);
    }

    private static PCompositeBlockDefinition Definition(string json)
    {
        var definition = JsonParser.Parser.DeserializeJson<PCompositeBlockDefinition>(json)!;
        // The name is set after reading because the JSON used here carries none.
        definition.typeName = "twice";
        return definition;
    }
}
