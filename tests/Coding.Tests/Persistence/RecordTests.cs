/*
 * Pins down how the persistence records look as JSON and what becomes of old, odd or incomplete
 * JSON when it is read. Everything but the audio clip's creation goes straight through
 * JsonParser.Parser. AssertText compares a record with compact one-line text, Keys gives the order
 * of its members, and Read lets a test choose the record type at run time. Since saved projects
 * depend on this format, a changed expectation here means a changed file format.
 */
using Newtonsoft.Json;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Persistence;

public sealed class RecordTests : AppTest
{
    /// <summary>
    /// Empty lists of sequences and data blocks are written, whereas lists that were never set,
    /// such as the backdrops, are left out. The indentation and the decimals in 0.0 and 4.0 count
    /// too.
    /// </summary>
    [Fact]
    public void A_new_program_has_its_exact_text() => Assert.Equal(
        """
        {
          "mainCanvas": {
            "positionedSequences": [],
            "positionedDataBlocks": [],
            "viewState": {
              "position": {
                "x": 0.0,
                "y": 0.0
              },
              "scale": 4.0
            }
          },
          "autoPlayOnStartup": false
        }
        """,
        JsonParser.Parser.SerializeToJson(new PProgram()));

    /// <summary>
    /// The same x is used for a block and for the camera. At 999999 both keep it, and the scale
    /// stays 3. At 1000001, or when x is not finite, both positions go to 0 and the scale becomes
    /// 4, the value of a new program, although the 3 in the text was valid. NaN and -Infinity are
    /// quoted because JSON has no such numbers.
    /// </summary>
    [Theory]
    [InlineData("999999", 999999, 3)]
    [InlineData("\"NaN\"", 0, 4)]
    [InlineData("\"-Infinity\"", 0, 4)]
    [InlineData("1000001", 0, 4)]
    public void Blocks_and_camera_come_back_from_where_nobody_would_find_them(string x, float expected, float zoom)
    {
        var canvas = JsonParser.Parser.DeserializeJson<PCanvas>(
            $$"""{ "positionedSequences": [{ "position": { "x": {{x}}, "y": 0 }, "PositionedObject": { "instructions": [] } }], "viewState": { "position": { "x": {{x}}, "y": 0 }, "scale": 3 } }""")!;

        Assert.Equal((expected, expected, zoom), (canvas.positionedSequences[0].position.X, canvas.viewState.position.X, canvas.viewState.scale));
    }

    [Fact]
    public void A_block_writes_only_what_it_has()
    {
        // An instruction with nothing but its operation writes no empty or null lists.
        AssertText("""{"operation":"Wait"}""", new PInstruction("Wait", null));

        // Nulls inside a list are kept, unlike missing lists, because the position of a parameter
        // tells which one it is.
        var loop = new PInstruction("CountLoop", [null, 1e-5f, true, 3L]) { innerSequences = [new PSequence()] };
        loop.AddParameter(null).AddParameter(new PDataBlock("Random"));
        AssertText(
            """{"operation":"CountLoop","literalParams":[null,1E-05,true,3],"blockParams":[null,{"operation":"Random"}],"innerSequences":[{"instructions":[]}]}""",
            loop);
    }

    /// <summary>
    /// No single .NET number type would give this text back: a float cannot hold the digits of
    /// 0.123456789012, and a double would write 3.5368945E+09 as 3536894500.0. Likewise 5.0 and 5
    /// must stay distinct.
    /// </summary>
    [Fact]
    public void A_literal_is_written_as_it_was_read()
    {
        const string text = """{"operation":"Wait","literalParams":[3.5368945E+09,-1E-05,0.1,5.0,5,0.123456789012]}""";
        AssertText(text, JsonParser.Parser.DeserializeJson<PInstruction>(text)!);
    }

    [Fact]
    public void Members_stand_in_the_order_of_the_format()
    {
        // The preferred startup canvas is set here but missing from the keys expected below: it
        // can be read, yet it is not written.
        var program = new PProgram(new PCanvas(), ["a"], ["b"], ["c"])
        {
            playCanvas = new PPlayCanvas { widgets = [new PPlayWidget { anchor = AnchorPosition.TopLeft }] },
            activeStartupCanvases = [CanvasType.Play],
            preferredStartupCanvas = CanvasType.Play,
        };
        Assert.Equal(
            ["mainCanvas", "playCanvas", "calibration", "initialization", "backdrops", "activeStartupCanvases", "autoPlayOnStartup"],
            Keys(program));

        // Optional members are filled in so that they appear, and tags shows that an empty list is
        // enough for that. The order expected is not that of the constructor's arguments, and no
        // type name is among the keys.
        var block = new PCompositeBlockDefinition(
            BlockType.Reporter, Category.Composite, 1, "Sum", "/a/b", [], PDataType.Num, null, "sum", "Blue", BlockShape.RegularData, 0, true)
        {
            tags = [],
            showSingleParameterIcon = true,
            canvas = new PCanvas(),
        };
        Assert.Equal(
            [
                "blockType", "variant", "shape", "colorable", "displayName", "iconFilePath", "colorName", "order", "editable", "category", "tags",
                "parameters", "numberOfInnerSequences", "outputType", "showSingleParameterIcon", "canvas",
            ],
            Keys(block));
    }

    [Fact]
    public void A_formal_parameter_keeps_its_values_as_they_are()
    {
        // The maximum is a text although the type is Num: values are written without being checked
        // against the type. A ProgramValue without content becomes null.
        var parameter = new PFormalParameter
        {
            type = PDataType.Num,
            defaultValue = new PProgramValue(new ProgramValue(5f)),
            minValue = new PProgramValue(new ProgramValue()),
            maxValue = new PProgramValue(new ProgramValue("x")),
        };
        AssertText("""{"type":"Num","defaultValue":5.0,"minValue":null,"maxValue":"x"}""", parameter);

        // The type may also be given as a number, here 1 for Num, and the whole number 7 is read
        // as the float 7.
        var read = JsonParser.Parser.DeserializeJson<PFormalParameter>("""{ "type": 1, "defaultValue": 7, "minValue": null, "maxValue": true }""")!;
        Assert.Equal((PDataType.Num, new ProgramValue(7f), new ProgramValue(true)), (read.type, read.defaultValue!.Value, read.maxValue!.Value));
        // A null in the text gives no PProgramValue at all, so the empty minimum written above
        // would not come back as an object.
        Assert.Null(read.minValue);
        Assert.Equal(
            "Did not expect an array",
            Assert.Throws<ArgumentException>(() => JsonParser.Parser.DeserializeJson<PFormalParameter>("""{ "minValue": [] }""")).Message);
    }

    [Fact]
    public void An_older_program_is_read_but_written_anew()
    {
        // Reading is lenient in several ways at once: "play" and "maincanvas" match despite their
        // case, 2 is taken as an enum value, the member "unknown" is skipped, and a null list of
        // sequences becomes an empty one.
        var program = JsonParser.Parser.DeserializeJson<PProgram>("""
            {
              "preferredStartupCanvas": "play",
              "playCanvas": { "widgets": [{ "widgetFallbackType": 2, "safeAreaOverflow": true }] },
              "maincanvas": { "positionedSequences": null, "unknown": [1] }
            }
            """)!;

        Assert.Equal(CanvasType.Play, program.preferredStartupCanvas);
        Assert.Equal(WidgetFallbackType.Slider, Assert.Single(program.playCanvas!.widgets).widgetFallbackType);
        Assert.Empty(program.mainCanvas.positionedSequences);
        Assert.Empty(program.mainCanvas.positionedDataBlocks);
        // Comment blocks differ from the other two lists: when missing they stay null, so code
        // that uses them has to allow for that.
        Assert.Null(program.mainCanvas.positionedCommentBlocks);
        Assert.DoesNotContain("preferredStartupCanvas", JsonParser.Parser.SerializeToJson(program));
    }

    [Fact]
    public void A_type_name_in_a_file_changes_nothing()
    {
        // The type named fits none of the three places where it is put, so obeying "$type" would
        // fail or build the wrong object.
        const string name = "Programming.Persistence.PCommentBlock, Pivra";
        var canvas = JsonParser.Parser.DeserializeJson<PCanvas>($$"""
            {
              "$type": "{{name}}",
              "positionedSequences": [{ "$type": "{{name}}", "position": { "x": 1, "y": -2.5 }, "PositionedObject": { "instructions": [{ "$type": "{{name}}", "operation": "Wait", "literalParams": [1, 1.0] }] } }]
            }
            """)!;

        var strip = Assert.Single(canvas.positionedSequences);
        Assert.Equal((1, -2.5f), (strip.position.X, strip.position.Y));
        Assert.Equal([1L, 1.0], Assert.Single(strip.PositionedObject.instructions).literalParams!);
        Assert.DoesNotContain("$type", JsonParser.Parser.SerializeToJson(canvas));
    }

    /// <summary>
    /// Four kinds of fault are covered: a required member that is missing, one that is null, an
    /// unknown enum name, and a null inside a list. The error has to mention the member or value at
    /// fault.
    /// </summary>
    [Theory]
    [InlineData(typeof(PMetaData), """{ "creationDate": "a", "modificationDate": "b" }""", "name")]
    [InlineData(typeof(PMetaData), """{ "creationDate": "a", "modificationDate": "b", "name": null }""", "name")]
    [InlineData(typeof(PProgram), "{}", "mainCanvas")]
    [InlineData(typeof(PCompositeBlockDefinition), "{}", "canvas")]
    [InlineData(typeof(Positioned<PSequence>), "{}", "PositionedObject")]
    [InlineData(typeof(PDataBlock), "{}", "operation")]
    [InlineData(typeof(PPlayWidget), """{ "anchor": "Middle" }""", "Middle")]
    [InlineData(typeof(PCanvas), """{ "positionedSequences": [null] }""", "positionedSequences")]
    [InlineData(typeof(PCanvas), """{ "positionedDataBlocks": [null] }""", "positionedDataBlocks")]
    [InlineData(typeof(PCanvas), """{ "positionedCommentBlocks": [null] }""", "positionedCommentBlocks")]
    [InlineData(typeof(PSequence), """{ "instructions": [null] }""", "instructions")]
    [InlineData(typeof(PInstruction), """{ "operation": "a", "innerSequences": [null] }""", "innerSequences")]
    [InlineData(typeof(PPlayCanvas), """{ "widgets": [null] }""", "widgets")]
    [InlineData(typeof(PProgram), """{ "mainCanvas": {}, "calibration": [null] }""", "calibration")]
    [InlineData(typeof(PProgram), """{ "mainCanvas": {}, "initialization": [null] }""", "initialization")]
    [InlineData(typeof(PProgram), """{ "mainCanvas": {}, "backdrops": [null] }""", "backdrops")]
    [InlineData(typeof(PProgram), """{ "mainCanvas": {}, "activeStartupCanvases": [null] }""", "activeStartupCanvases")]
    [InlineData(typeof(PCompositeBlockDefinition), """{ "canvas": {}, "tags": [null] }""", "tags")]
    [InlineData(typeof(PCompositeBlockDefinition), """{ "canvas": {}, "parameters": [null] }""", "parameters")]
    public void What_a_record_cannot_do_without_is_named(Type type, string text, string missing)
    {
        // The record type is known only at run time, hence reflection; Read is private and static,
        // so both flags are needed to find it.
        var read = typeof(RecordTests).GetMethod(nameof(Read), System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Static)!;
        // A delegate lets the reader's own exception through. MethodInfo.Invoke would wrap it in a
        // TargetInvocationException, whose message does not name the member.
        var error = Assert.ThrowsAny<Exception>(() => read.MakeGenericMethod(type).CreateDelegate<Func<string, object>>()(text));
        Assert.Contains(missing, error.Message);
    }

    /// <summary>
    /// The check on required members works in both directions, so a record without a name fails
    /// when saved and not only when next loaded.
    /// </summary>
    [Fact]
    public void A_record_without_what_it_needs_is_not_written() =>
        Assert.Contains("name", Assert.Throws<JsonSerializationException>(() => JsonParser.Parser.SerializeToJson(new PMetaData("a", "b", null!, null, 0))).Message);

    [Fact]
    public void Samples_are_read_as_they_lie()
    {
        const string meta = """{ "Frequency": 44100, "Channels": 1, "ClipEndTime": 0.5 }""";
        // Every four bytes make one 32-bit float, so these eight give two samples. The six bytes
        // tried below do not divide evenly and are refused.
        var clip = SerializedAudioClipFactory.Create(meta, [0, 0, 128, 63, 0, 0, 0, 191]);

        Assert.Equal([1f, -0.5f], clip.Samples);
        // ClipBeginTime was not in the metadata, yet it is written with its default of 0.0.
        AssertText("""{"Frequency":44100,"Channels":1,"ClipBeginTime":0.0,"ClipEndTime":0.5}""", clip);
        Assert.Throws<ArgumentException>(() => SerializedAudioClipFactory.Create(meta, new byte[6]));
        // Blank metadata is reported by the name of the file it belongs in.
        Assert.Contains("audioMeta.json", Assert.Throws<ArgumentException>(() => SerializedAudioClipFactory.Create(" ", [])).Message);
    }

    private static object Read<T>(string text) => JsonParser.Parser.DeserializeJson<T>(text)!;

    /// <summary>
    /// JObject keeps properties in the order of the text, so this is the order in which they were
    /// written.
    /// </summary>
    private static IEnumerable<string> Keys(object record) =>
        Newtonsoft.Json.Linq.JObject.Parse(JsonParser.Parser.SerializeToJson(record)).Properties().Select(property => property.Name);

    /// <summary>
    /// Removes line breaks, indentation and the space after each member's colon, so expected texts
    /// must be written without them. Lines have to end in \n alone, as a \r would remain.
    /// </summary>
    private static void AssertText(string expected, object record) =>
        Assert.Equal(expected, string.Concat(JsonParser.Parser.SerializeToJson(record).Split('\n').Select(line => line.TrimStart())).Replace("\": ", "\":"));
}
