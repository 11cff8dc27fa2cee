using System.Text;
using Engine.Drawing;
using Engine.Geometry;

namespace Engine.Tests.Drawing;

public class TextureTests
{
    private static readonly Color Red = new(1, 0, 0);

    [Fact]
    public void Rows_count_from_the_bottom_also_after_a_png_round_trip()
    {
        var texture = new PixelTexture(2, 3) { [0, 0] = Red, [1, 2] = new Color(0, 0, 1, 0.5f) };

        var read = (PixelTexture)Texture.Decode(texture.ToPng())!;

        Assert.Equal(Red, read[0, 0]);
        Assert.Equal(Red, read.GetPixels()[0]);
        Assert.Equal(new Color(0, 0, 1, 128 / 255f), read[1, 2]);
        Assert.Equal(Color.Clear, read[0, 2]);
    }

    [Fact]
    public void A_packaged_picture_loads_itself_again_after_it_was_unloaded()
    {
        var bytes = new PixelTexture(4, 2).ToPng();
        var reads = 0;
        var texture = PixelTexture.Packaged(() =>
        {
            reads++;
            return bytes;
        }, "icon");
        var sprite = new Sprite(texture);
        Assert.Equal(0, reads);

        Assert.Equal(new Rect(0, 0, 4, 2), sprite.Part);
        Assert.False(texture.IsLoaded);

        Assert.Equal(8, texture.GetPixels().Length);
        texture.Unload();
        Assert.False(texture.IsLoaded);
        reads = 0;
        Assert.Equal(8, texture.GetPixels().Length);
        Assert.Equal(1, reads);
    }

    [Fact]
    public void A_drawing_is_sharp_at_every_size()
    {
        var svg = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 4"><rect width="4" height="2" fill="#f00"/></svg>""";
        var texture = (VectorTexture)Texture.Decode(Encoding.UTF8.GetBytes(svg))!;
        Assert.Equal((8, 4), (texture.Width, texture.Height));

        var raster = texture.Raster(80, 40);

        Assert.Equal(Red, raster[39, 20]);
        Assert.Equal(Color.Clear, raster[40, 20]);
        Assert.Equal(Color.Clear, raster[39, 19]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no picture")]
    [InlineData("<html><body>Not found</body></html>")]
    [InlineData("""<svg xmlns="http://www.w3.org/2000/svg"><rect""")]
    public void Other_bytes_are_no_picture(string text) => Assert.Null(Texture.Decode(Encoding.UTF8.GetBytes(text)));
}
