/*
 * Plays small movie files in a stepped world and checks their pictures, sound, input handling and
 * errors. Tests start a movie with Play, move time on by stepping, and then read a pixel through
 * Seen or ask through Reaches whether input gets to the world. The world and its temporary folder
 * are made anew for each test case and disposed of after it.
 */
using System.Numerics;
using Engine.Clocks;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Movies;
using Engine.Objects;
using Engine.Platform;
using Engine.Sound;
using Engine.Tests.Input;
using Engine.Ui.Controls;
using Engine.Web;
using Tests;

namespace Engine.Tests.Movies;

/// <summary>The movies are twice as wide as high, and show red, green and blue for half a second each. "colours" sounds at 880 Hz.</summary>
public sealed class MoviePlayerTests : IDisposable
{
    /// <summary>
    /// Given to the world as its third folder too, which is where bare names such as "mute.mp4" are
    /// found.
    /// </summary>
    private static readonly string Files = Path.Combine(AppContext.BaseDirectory, "Movies", "Files");

    private readonly TemporaryFolder folder = new();
    private readonly World world;

    public MoviePlayerTests()
    {
        world = World.CreateStepped(new WorldSetup { Folders = new Folders(folder.Path, folder.Path, Files) });
        // On this square screen a movie twice as wide as high fills the rows from 25 to 75, so y =
        // 50 shows the movie and y = 90 the bar below it.
        world.Screen = new Screen(100, 100, 96);
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The looks fall at 0.3, 0.8 and 1.3 seconds, well inside the three colours. The last step
    /// leads to 1.8, past the end at 1.5, where the empty world is black.
    /// </summary>
    [Theory]
    [InlineData("colours.mp4")]
    [InlineData("mute.mp4")]
    public void Shows_each_picture_in_its_time_and_proportions_and_then_the_world_again(string file)
    {
        var player = Play(file);
        world.StepSeconds(0.3);
        Assert.Equal("000", Seen(y: 90));
        foreach (var colour in new[] { "100", "010", "001" })
        {
            Assert.Equal((colour, false), (Seen(y: 50), player.IsDone));
            world.StepSeconds(0.5);
        }

        Assert.Equal((true, null, "000"), (player.IsDone, player.Error, Seen(y: 50)));
    }

    /// <summary>
    /// Filling makes the movie 200 pixels wide and 100 high, so red reaches the rows that are bars
    /// otherwise.
    /// </summary>
    [Fact]
    public void It_can_fill_the_screen_instead()
    {
        MoviePlayer.Play(world, "mute.mp4", Color.Black, scaling: MovieScaling.AspectFill);
        world.StepSeconds(0.3);

        Assert.Equal(("100", "100"), (Seen(y: 10), Seen(y: 90)));
    }

    /// <summary>
    /// The movie sounds at 880 Hz, the world's music at 300. After Stop the music is back without
    /// another call of Play.
    /// </summary>
    [Fact]
    public void Only_the_movie_is_heard_while_it_plays()
    {
        var ear = new Ear(world);
        world.CreateObject("Music").AddComponent<AudioSource>(source => source.Clip = Ear.Tone(300, seconds: 5)).Play();
        var player = Play("colours.mp4");
        ear.Listen(0.5, after: 0.3);
        Assert.True(ear.LevelAt(880) > 0.08 && ear.LevelAt(300) < 0.005);

        player.Stop();
        ear.Listen(0.3, after: 0.1);
        Assert.True(ear.LevelAt(880) < 0.005 && ear.LevelAt(300) > 0.2);
    }

    [Theory]
    [InlineData("mouse")]
    [InlineData("finger")]
    [InlineData("escape")]
    public void A_tap_or_Escape_ends_it_and_the_world_never_learns_of_that(string device)
    {
        var (down, up) = device switch
        {
            "mouse" => (InputRecord.MousePressed(Vector2.One), InputRecord.MouseReleased(Vector2.One)),
            "finger" => (InputRecord.FingerDown(1, Vector2.One), InputRecord.FingerUp(1, Vector2.One)),
            _ => (InputRecord.KeyPressed(KeyCode.Escape, 1), InputRecord.KeyReleased(1)),
        };
        var player = Play("mute.mp4");
        // A tap right at the start would not end the movie, as a later test shows, so half a
        // second passes first.
        world.StepSeconds(0.5);
        Assert.False(Reaches(InputRecord.KeyPressed(KeyCode.Space, 2)) || player.IsDone);

        Assert.False(Reaches(down));
        Assert.Equal((true, null), (player.IsDone, player.Error));
        // The release belongs to the press that ended the movie and is withheld although the movie
        // is over. Only the next press gets through.
        Assert.False(Reaches(up));
        Assert.True(Reaches(down));
    }

    /// <summary>
    /// The button lies behind the movie. The first click ends the movie and never counts; the
    /// second is spared after 0.3 seconds and reaches the button after 0.6.
    /// </summary>
    [Theory]
    [InlineData(0.3, 0)]
    [InlineData(0.6, 1)]
    public void The_rest_of_the_double_tap_that_ends_it_spares_what_was_behind(double pause, int presses)
    {
        var (screen, place, clicks) = (new TestScreen(), new Vector2(50, 50), 0);
        screen.Add("button", new(0, 0, 100, 100)).AddComponent<Button>().Clicked += () => clicks++;
        var player = MoviePlayer.Play(screen.World, FileUrl.Of(Path.Combine(Files, "mute.mp4")), Color.Black);
        screen.World.StepSeconds(0.5);

        screen.World.Click(place);
        Assert.True(player.IsDone);
        screen.World.StepSeconds(pause);
        screen.World.Click(place);

        Assert.Equal(presses, clicks);
    }

    /// <summary>
    /// The click comes directly after the start, so it counts as the rest of a double tap. The
    /// minute on the clock passes between pausing and resuming, and the movie, only 1.5 seconds
    /// long, must still show its red beginning.
    /// </summary>
    [Fact]
    public void Neither_the_rest_of_a_double_tap_nor_a_pause_cuts_it_short()
    {
        var player = Play("mute.mp4");
        world.Click(Vector2.One);
        world.RaisePaused(true);
        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromMinutes(1));
        world.RaisePaused(false);
        world.Step(5);

        Assert.Equal((false, "100"), (player.IsDone, Seen(y: 50)));
    }

    [Theory]
    [InlineData("h264.mp4", "'avc1' where only Motion JPEG")]
    [InlineData("aac.mp4", "'mp4a' where only MP3")]
    [InlineData("../Files/mute.mp4", "no path below")]
    [InlineData("https://films.example/gone", "404")]
    [InlineData("https://films.example/page", "no MP4 file")]
    [InlineData("https://films.example/hang", "Nothing has come")]
    public void What_cannot_be_played_is_an_error_and_gives_the_input_back(string address, string error)
    {
        world.Web.StandInForDomain("example", async call =>
        {
            // This call never answers, so the error has to come from the player's own time limit,
            // within the 40 seconds below.
            if (call.Url.EndsWith("hang"))
                await call.Delay(Timeout.InfiniteTimeSpan);
            return new WebAnswer(call.Url.EndsWith("gone") ? 404 : 200, "<html>Welcome to this hotel</html>");
        });
        var player = Play(address);

        Assert.True(world.StepUntil(() => player.IsDone, seconds: 40));
        Assert.Contains(error, player.Error);
        Assert.True(Reaches(InputRecord.MousePressed(Vector2.One)));
    }

    [Fact]
    public void A_picture_that_is_broken_half_way_is_an_error()
    {
        var bytes = File.ReadAllBytes(Path.Combine(Files, "mute.mp4"));
        // 0xFF 0xD8 opens a JPEG picture. Overwriting the last such marker breaks one picture,
        // while the movie can still be opened.
        bytes[bytes.AsSpan().LastIndexOf([(byte)0xFF, (byte)0xD8])] = 0;
        var file = Path.Combine(folder.Path, "broken.mp4");
        File.WriteAllBytes(file, bytes);
        var player = Play(FileUrl.Of(file));

        Assert.True(world.StepUntil(() => player.IsDone));
        Assert.Contains("picture 6", player.Error);
    }

    [Fact]
    public void No_damage_to_the_tables_raises_anything_but_invalid_data()
    {
        var whole = File.ReadAllBytes(Path.Combine(Files, "colours.mp4"));
        // An MP4 box has its four-byte size before its name, so the loop starts at the size of
        // "moov" and damages every byte from there to the end of the file.
        for (var at = whole.AsSpan().IndexOf("moov"u8) - 4; at < whole.Length; at++)
        {
            foreach (var damage in new byte[] { 0, 0xFF })
            {
                // Builds a fresh copy each time, so just one byte is wrong.
                byte[] bytes = [.. whole[..at], damage, .. whole[(at + 1)..]];
                Assert.True(Record.Exception(() => new Movie(bytes)) is null or InvalidDataException, $"{damage} at {at}");
            }
        }
    }

    private MoviePlayer Play(string address) => MoviePlayer.Play(world, address, Color.Black);

    /// <summary>
    /// Reads the middle column and rounds each channel to a digit, so red gives "100".
    /// </summary>
    private string Seen(int y)
    {
        var picture = world.Display.Capture();
        var pixel = picture[50, y];
        world.Destroy(picture);
        return $"{pixel.R:F0}{pixel.G:F0}{pixel.B:F0}";
    }

    /// <summary>
    /// Takes one step and looks for any trace of the record. Key presses show up as strokes; of key
    /// releases, only that of Escape is looked for.
    /// </summary>
    private bool Reaches(InputRecord record)
    {
        var input = world.Input;
        input.Push(record);
        world.Step();
        return input.Mouse.WentDown || input.Mouse.WentUp || input.TouchScreen.Touches.Count > 0 || input.Keyboard.Strokes.Count > 0 || input.Keyboard.WentUp(KeyCode.Escape);
    }
}
