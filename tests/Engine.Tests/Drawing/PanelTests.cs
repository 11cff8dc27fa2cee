using System.Numerics;
using System.Text;
using Engine.Drawing;
using Engine.Geometry;

namespace Engine.Tests.Drawing;

/// <summary>Of a large panel only the border is kept, and its middle is filled. Nobody may see that.</summary>
public sealed class PanelTests : IDisposable
{
    private const string Drawing = """
        <svg xmlns="http://www.w3.org/2000/svg" width="60" height="60">
          <rect width="60" height="60" rx="12" fill="#820"/><rect x="4" y="6" width="50" height="42" rx="5" fill="#fc0"/>
        </svg>
        """;

    private static readonly Rect Area = new(20, 20, 560, 460);

    private readonly Renderer renderer = new();
    private readonly PixelTexture screen = new(600, 500);

    public void Dispose() => renderer.Dispose();

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(1, 1, 0.4f)]
    [InlineData(-1, 1, 1)]
    [InlineData(1, -1, 0.7f)]
    public void It_looks_like_one_that_is_kept_whole(float across, float upwards, float opacity)
    {
        // A speck that nobody sees keeps the other in one piece.
        var (panel, whole) = (Panel(Drawing), Panel(Drawing.Replace("</svg>", """<path d="M30 30h1v1h-1z" fill="#fdcc00"/></svg>""", StringComparison.Ordinal)));
        var turn = Matrix4x4.CreateScale(across, upwards, 1, new(300, 250, 0));

        Draw(panel, turn, new Color(0.9f, 0.7f, 1, opacity));
        var seen = screen.GetPixels();
        Draw(whole, turn, new Color(0.9f, 0.7f, 1, opacity));

        Assert.DoesNotContain(seen.Zip(screen.GetPixels()), pair => Vector4.Distance(pair.First, pair.Second) > 0.015f);
    }

    [Fact]
    public void While_it_grows_nothing_shows_between_its_parts_and_then_it_becomes_sharp()
    {
        var panel = Panel(Drawing);
        for (var size = 0.85f; size < 1; size += 0.013f)
        {
            Draw(panel, Matrix4x4.CreateScale(size, size, 1, new(300, 250, 0)), Color.White);
            Assert.Equal(0, Enumerable.Range(70, 460).Max(x => Enumerable.Range(60, 380).Max(y => screen[x, y].B)));
        }

        Draw(panel, Matrix4x4.Identity, Color.White);
        Draw(panel, Matrix4x4.Identity, Color.White);
        var settled = screen.GetPixels();
        using var fresh = new Renderer();
        fresh.DrawStill(screen, new Color(0, 0, 1), painter => painter.DrawSliced(panel, Area, 1, Color.White));

        Assert.False(renderer.IsOutdated);
        Assert.Equal(screen.GetPixels(), settled);
    }

    private static Sprite Panel(string drawing) => new(Texture.Decode(Encoding.UTF8.GetBytes(drawing))!, border: Border.All(20));

    private void Draw(Sprite panel, Matrix4x4 place, Color color) => screen.Write(pixels => renderer.DrawLive(pixels, new Color(0, 0, 1), painter =>
    {
        painter.Place(place);
        painter.DrawSliced(panel, Area, 1, color);
    }));
}
