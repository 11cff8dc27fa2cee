/*
 * Checks how a JSON parser built for this test assembly writes and reads objects, which classes a
 * text may ask it to create, and which settings it accepts. The constructor initialises the parser
 * before each test. The private classes at the end are its material: Drawing covers the member
 * rules, and the Shape family covers stored type names. Unmarked and Misfit report their
 * construction to the static Created list, so a test can see whether reading a text ran their
 * constructors.
 */
using System.Numerics;
using Engine.Drawing;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Coding.Tests.Framework.Json;

public sealed class JsonParserTests : AppTest
{
    private readonly LibraryJsonParser parser = new(typeof(JsonParserTests).Assembly);

    public JsonParserTests() => parser.Initialize();

    [Fact]
    public void Records_are_written_in_their_exact_form_and_read_back()
    {
        var drawing = new Drawing
        {
            Id = 7,
            title = "2026-01-02T03:04:05",
            background = new Color(1, 0.5f, 0),
            shapes = [new Shape { at = new Vector2(1, -2.25f) }, new Circle { radius = 3 }],
        };

        // The base class's title comes first, and the null subtitle and the read-only NeverWritten
        // are absent. The plain Shape matches the list's declared element type and has no $type,
        // while Circle carries its stored name.
        const string text = """
            {
              "title": "2026-01-02T03:04:05",
              "_id": 7,
              "background": {
                "a": 1.0,
                "r": 1.0,
                "g": 0.5,
                "b": 0.0
              },
              "shapes": [
                {
                  "at": {
                    "x": 1.0,
                    "y": -2.25
                  }
                },
                {
                  "$type": "Drawings.Circle, Pivra",
                  "at": {
                    "x": 0.0,
                    "y": 0.0
                  },
                  "radius": 3
                }
              ]
            }
            """;
        Assert.Equal(text, parser.SerializeToJson(drawing));

        var read = parser.DeserializeJson<Drawing>(text)!;
        Assert.Equal(3, Assert.IsType<Circle>(read.shapes[1]).radius);
        // The initial list already holds one Circle, so a count of 2 shows that reading replaces
        // the list; appending would give 3.
        Assert.Equal(2, read.shapes.Count);
        Assert.Equal(text, parser.SerializeToJson(read));
    }

    [Fact]
    public void Missing_and_null_members_keep_their_first_value()
    {
        // The null leaves the list from the initialiser in place, with its single Circle, and the
        // unknown member is passed over.
        var read = parser.DeserializeJson<Drawing>("""{ "shapes": null, "unknown": 1 }""")!;

        Assert.IsType<Circle>(Assert.Single(read.shapes));
        Assert.Null(parser.DeserializeJson<Drawing>(""));
    }

    /// <summary>
    /// The cases are a library class, a Shape without a stored name, a stored name on a class that
    /// is no Shape, and Circle's stored name with a wrong and with no assembly.
    /// </summary>
    [Theory]
    [InlineData("System.IO.FileInfo, System.Private.CoreLib")]
    [InlineData("Coding.Tests.Framework.Json.JsonParserTests+Unmarked, Pivra")]
    [InlineData("Drawings.Misfit, Pivra")]
    [InlineData("Drawings.Circle, Other")]
    [InlineData("Drawings.Circle")]
    public void A_text_cannot_create_any_class_it_names(string type)
    {
        // The list is static and outlives a single case, so it is emptied first.
        Created.Clear();

        Assert.Throws<JsonSerializationException>(
            () => parser.DeserializeJson<Drawing>($$"""{ "shapes": [ { "$type": "{{type}}" } ] }"""));
        Assert.Empty(Created);
    }

    [Fact]
    public void Nesting_ends_at_512_levels()
    {
        // Nested(2) gives "[[]]", so the argument is exactly the depth reached.
        static string Nested(int levels) => new string('[', levels) + new string(']', levels);

        Assert.NotNull(parser.DeserializeJson<object>(Nested(512)));
        Assert.Throws<JsonReaderException>(() => parser.DeserializeJson<object>(Nested(513)));
    }

    [Fact]
    public void Only_converters_are_taken_as_settings()
    {
        Assert.True(parser.AddSerializationSetting(new ShoutingConverter()));
        Assert.Equal("LOUD", parser.DeserializeJson<string>("\"loud\""));
        // The converter builds from strings, so a boolean token is refused with an exception.
        Assert.Throws<ArgumentException>(() => parser.DeserializeJson<string>("true"));

        var warnings = new List<string>();
        // Subscribed only after the converter was accepted, so the list holds just what the
        // refused setting causes.
        World.Log.Written += entry => warnings.Add(entry.Text);
        Assert.False(parser.AddSerializationSetting("text"));
        Assert.Equal(["Unable to add setting. Wrong object type: System.String"], warnings);
    }

    private static List<Type> Created { get; } = [];

    private abstract class Titled
    {
        public string? title;
    }

    private sealed class Drawing : Titled
    {
        /// <summary>
        /// The attribute gets this private field written as "_id"; Id is ignored, so the value
        /// appears once.
        /// </summary>
        [JsonProperty]
        private int _id;

        public Color background;
        public string? subtitle = null;
        public List<Shape> shapes = [new Circle()];

        [JsonIgnore]
        public int Id
        {
            get => _id;
            set => _id = value;
        }

        public int NeverWritten => _id;
    }

    private class Shape
    {
        public Vector2 at;
    }

    [StoredName("Drawings.Circle")]
    private sealed class Circle : Shape
    {
        public int radius;
    }

    private sealed class Unmarked : Shape
    {
        public Unmarked() => Created.Add(typeof(Unmarked));
    }

    [StoredName("Drawings.Misfit")]
    private sealed class Misfit
    {
        public Misfit() => Created.Add(typeof(Misfit));
    }

    private sealed class ShoutingConverter : JsonCreationConverter<string>
    {
        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value);

        protected override string CreateFromString(Type objectType, string text) => text.ToUpperInvariant();
    }
}
