using System.Diagnostics;
using Engine.Files;
using Engine.Movies;
using Tool.Films;

namespace Tool.Tests;

public sealed class FilmTests
{
    private static readonly string Content = Folders.Shipped("");

    public static TheoryData<string> Shipped => [.. Directory.GetFiles(Content, "*.mp4", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Content, file))];

    [Theory]
    [MemberData(nameof(Shipped))]
    public void A_shipped_film_is_small_and_both_our_player_and_ffmpeg_read_it(string path)
    {
        var file = Path.Combine(Content, path);
        var movie = new Movie(File.ReadAllBytes(file));
        Assert.Equal(Film.Width * Film.PixelsPerUnit, movie.Width);
        Assert.InRange(new FileInfo(file).Length, 1, Shooting.MostBytes);
        Assert.Equal(movie.Length, movie.Sound!.Length, tolerance: 0.15);

        SkipWithoutFfmpeg();
        using var ffmpeg = Process.Start(new ProcessStartInfo("ffmpeg", ["-nostdin", "-v", "warning", "-i", file, "-f", "null", "-"]) { RedirectStandardError = true })!;
        Assert.Equal("", ffmpeg.StandardError.ReadToEnd());
    }

    [Fact]
    public void A_text_becomes_a_movie_in_which_the_model_has_moved()
    {
        SkipWithoutFfmpeg();
        using var shooting = new Shooting(Read("length 1 poster 0\n0.4..0.6 cat x=420\n0.5 sound cat/meow"));
        var movie = new Movie(shooting.Movie(out _));
        var pixels = new byte[4 * movie.Width * movie.Height];
        bool IsFur(double time, int x)
        {
            movie.Decode(movie.FrameAt(time), pixels);
            return pixels[4 * (int)(Film.PixelsPerUnit * (200 * movie.Width + x))] < 100;
        }

        Assert.Equal((true, false, false, true), (IsFur(0.35, 220), IsFur(0.35, 420), IsFur(0.65, 220), IsFur(0.65, 420)));
        Assert.Equal(1, movie.Length, tolerance: 0.001);
        Assert.InRange(Array.FindIndex(movie.Sound!.GetData(), sample => sample > 0.02f) / (double)movie.Sound.Frequency, 0.48, 0.65);
    }

    [Theory]
    [InlineData("1..2 cat y=300 steady", 1.5f, 255)]
    [InlineData("1..2 cat y=300 swing 2", 1.25f, 300)]
    [InlineData("1..2 cat y=300 swing 2", 3, 210)]
    [InlineData("1..3 cat y=0 steady\n0 cat y=100", 2, 50)]
    public void A_move_goes_on_from_where_earlier_ones_have_left_a_number(string moves, float time, float y) =>
        Assert.Equal(y, Read(moves).Cast["cat"].Read("y", time), tolerance: 0.01f);

    [Fact]
    public void Only_a_brick_that_is_taken_away_changes_a_model_at_rest()
    {
        using var shooting = new Shooting(Read("2 cat head-2=0"));
        using var first = shooting.Still(0);
        using var before = shooting.Still(1.9f);
        using var after = shooting.Still(2);

        Assert.Equal(first.Bytes, before.Bytes);
        Assert.NotEqual(before.Bytes, after.Bytes);
    }

    [Theory]
    [InlineData("1 dog x=1", "\"dog\" is no actor. There are: cat.")]
    [InlineData("1 cat wing=1", "\"wing\" is no number of this actor.")]
    [InlineData("2..1 cat x=1", "\"2..1\" is no time")]
    [InlineData("1 sound cat/bark", "cat/bark.ogg")]
    public void A_fault_is_told_with_its_line(string line, string told)
    {
        var message = Assert.Throws<FormatException>(() => Read(line)).Message;
        Assert.StartsWith("test, line 2: ", message);
        Assert.Contains(told, message);
    }

    private static void SkipWithoutFfmpeg() => Assert.SkipUnless(
        Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(folder => File.Exists(Path.Combine(folder, "ffmpeg"))),
        "There is no ffmpeg on this machine.");

    private static Film Read(string lines) => FilmText.Read("test", "model cat Cat hungry 4 x=220 y=210 turn=90\n" + lines, Content);
}
