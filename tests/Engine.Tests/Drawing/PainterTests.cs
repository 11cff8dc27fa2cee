using System.Numerics;
using System.Text;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Drawing.Texts;
using Engine.Geometry;

namespace Engine.Tests.Drawing;

public sealed class PainterTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Green = new(0, 1, 0);
    private static readonly Color Blue = new(0, 0, 1);

    private readonly Renderer renderer = new();

    public void Dispose() => renderer.Dispose();

    [Fact]
    public void The_block_look_paints_each_channel_in_its_tone_and_adds_the_images_color()
    {
        var channels = new PixelTexture(4, 1) { [0, 0] = Red, [1, 0] = Green, [2, 0] = Blue, [3, 0] = Color.Black };
        var material = new Material(new BlockLook());
        var tones = new[] { "#204060", "#301020", "#80a0c0", "#081018" }.Select(hex => Color.FromHex(hex)).ToArray();
        (material["_TopColor"], material["_BottomColor"], material["_HighlightColor"], material["_ShadowColor"]) = (tones[0], tones[1], tones[2], tones[3]);

        AssertRow(tones, Draw(4, 1, painter => painter.DrawSprite(new Sprite(channels), new Rect(0, 0, 4, 1), Color.Black, material)));

        var light = Color.FromBytes(80, 80, 80);
        AssertRow(
            tones.Select(tone => (tone + light).WithAlpha(1)),
            Draw(4, 1, painter => painter.DrawSprite(new Sprite(channels), new Rect(0, 0, 4, 1), light, material)));
    }

    [Fact]
    public void A_shader_finds_the_picture_and_the_values_of_its_material()
    {
        const string code = """
            uniform shader picture;
            uniform shader _Mask;
            uniform float2 size;
            uniform float _Power;
            uniform float4 _Glow;
            half4 main(float2 at) { return at.x > size.x - 1 ? half4(_Glow) : picture.eval(at) * _Mask.eval(at).r * _Power; }
            """;
        var sprite = new Sprite(new PixelTexture(2, 1) { [0, 0] = Color.White, [1, 0] = Color.White });
        var material = new Material(new ShaderLook(code));
        Assert.True(material.Has("_Power"));
        (material["_Mask"], material["_Power"], material["_Glow"]) = (sprite.Texture, 0, Blue);
        void Scene(Painter painter) => painter.DrawSprite(sprite, new Rect(0, 0, 2, 1), Color.White, material);

        AssertRow([Color.Clear, Blue], Draw(2, 1, Scene));
        material["_Power"] = 1;
        AssertRow([Color.White, Blue], Draw(2, 1, Scene));
    }

    [Fact]
    public void A_texture_repeats_and_shifts_as_its_material_says_also_when_it_is_exchanged()
    {
        var material = new Material(new ShaderLook("uniform shader _Ground; half4 main(float2 at) { return _Ground.eval(at); }"));
        var sprite = new Sprite(new PixelTexture(1, 1));
        void Scene(Painter painter) => painter.DrawSprite(sprite, new Rect(0, 0, 4, 1), Color.White, material);

        material.SetTextureScale("_Ground", new Vector2(2, 1));
        material["_Ground"] = new PixelTexture(4, 1) { [0, 0] = Red, [1, 0] = Red, [2, 0] = Blue, [3, 0] = Blue };
        AssertRow([Red, Blue, Red, Blue], Draw(4, 1, Scene));

        material.SetTextureScale("_Ground", Vector2.One);
        material.SetTextureOffset("_Ground", new Vector2(0.25f, 0));
        AssertRow([Red, Blue, Blue, Red], Draw(4, 1, Scene));
    }

    [Theory]
    [InlineData(11, 1)]
    [InlineData(601, 501)]
    public void A_rule_colors_every_pixel_also_where_it_is_half_clear(int width, int height)
    {
        var texture = new PixelTexture(width, height);
        texture.Fill(new Color(0.9f, 0.5f, 0.1f, 0.6f));
        var material = new Material(new GreyLook()) { ["_Saturate"] = 0.5f, ["_Light"] = 1.5f };

        var picture = Draw(width, height, painter => painter.DrawSprite(new Sprite(texture), new Rect(0, 0, width, height), Color.White, material));

        Assert.InRange(Vector4.Distance(new Color(1, 0.792f, 0.492f, 0.6f), Assert.Single(picture.GetPixels().Distinct())), 0, 0.015f);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(203)]
    public void The_layers_of_a_ground_repeat_and_shift_each_as_it_is_told_and_leave_no_gaps(int size)
    {
        var material = new Material(new TiledLook("_Low", "_High"))
        {
            ["_Low"] = new PixelTexture(4, 1) { [0, 0] = Color.White, [1, 0] = Color.White, [2, 0] = Blue, [3, 0] = Blue },
            ["_High"] = new PixelTexture(1, 4) { [0, 0] = Red, [0, 1] = Red },
            ["_Color"] = new Color(1, 0, 1),
        };
        material.SetTextureScale("_Low", new Vector2(2, 1));
        material.SetTextureOffset("_Low", new Vector2(-2.5f, 0));
        material.SetTextureOffset("_High", new Vector2(0, 0.5f));

        var picture = Draw(size, size, painter => painter.DrawRect(new Rect(0, 0, size, size), Color.White, material));

        var violet = new Color(1, 0, 1);
        Assert.Equal([Blue, violet, Blue, violet], new[] { 1, 3, 5, 7 }.Select(eighth => picture[size * eighth / 8, size / 4]));
        Assert.Equal(Red, picture[size / 8, size * 3 / 4]);
        Assert.DoesNotContain(picture.GetPixels(), pixel => pixel.A < 1);
    }

    [Fact]
    public void Only_the_middle_of_a_sliced_picture_is_stretched()
    {
        var texture = new PixelTexture(3, 1) { [0, 0] = Red, [1, 0] = Green, [2, 0] = Blue };
        var sprite = new Sprite(texture, border: new Border(1, 0, 1, 0));

        AssertRow([Red, Green, Green, Green, Green, Blue], Draw(6, 1, painter => painter.DrawSliced(sprite, new Rect(0, 0, 6, 1), 1, Color.White)));
    }

    [Fact]
    public void A_mirrored_picture_is_still_drawn_and_one_without_width_is_not()
    {
        var sprite = new Sprite(new PixelTexture(2, 1) { [0, 0] = Red, [1, 0] = Blue });

        AssertRow([Blue, Red], Draw(2, 1, painter =>
        {
            painter.Place(Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateTranslation(2, 0, 0));
            painter.DrawSprite(sprite, new Rect(0, 0, 2, 1), Color.White);
            painter.Place(Matrix4x4.CreateScale(0, 1, 1));
            painter.DrawSprite(sprite, new Rect(0, 0, 2, 1), Color.White);
        }));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mask_keeps_what_lies_inside_or_outside_its_shape(bool inverse)
    {
        var expected = inverse ? new[] { Color.Clear, Red } : [Red, Color.Clear];

        AssertRow(expected, Draw(2, 1, painter =>
        {
            painter.BeginMask();
            painter.DrawRect(new Rect(0, 0, 2, 1), Red);
            painter.ShapeMask(inverse);
            painter.DrawRect(new Rect(0, 0, 1, 1), Color.White);
            painter.EndMask();
        }));
    }

    [Fact]
    public void A_frame_is_outdated_when_something_it_shows_has_changed()
    {
        var (shown, hidden) = (new PixelTexture(1, 1), new PixelTexture(1, 1));
        var material = new Material(new GreyLook());
        var screen = new PixelTexture(4, 4);
        DrawLive(screen, painter => painter.DrawSprite(new Sprite(shown), new Rect(0, 0, 1, 1), Color.White, material));
        Assert.False(renderer.IsOutdated);

        hidden.Fill(Red);
        Assert.False(renderer.IsOutdated);

        foreach (var change in new Action[] { () => shown.Fill(Red), () => material["_Light"] = 0.5f, () => renderer.Globals["_Tint"] = 1 })
        {
            change();
            Assert.True(renderer.IsOutdated);
            DrawLive(screen, painter => painter.DrawSprite(new Sprite(shown), new Rect(0, 0, 1, 1), Color.White, material));
            Assert.False(renderer.IsOutdated);
        }
    }

    [Fact]
    public void After_a_zoom_the_next_frames_become_as_sharp_as_a_still_picture()
    {
        var svg = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path d="M0 0L8 1L3 8Z" fill="#f00"/></svg>""";
        var sprite = new Sprite(Texture.Decode(Encoding.UTF8.GetBytes(svg))!);
        var screen = new PixelTexture(200, 200);
        void Scene(Painter painter) => painter.DrawSprite(sprite, new Rect(0, 0, 180, 180), Color.White);

        DrawLive(screen, painter => painter.DrawSprite(sprite, new Rect(0, 0, 130, 130), Color.White));
        DrawLive(screen, Scene);
        Assert.True(renderer.IsOutdated);
        DrawLive(screen, Scene);

        Assert.False(renderer.IsOutdated);
        Assert.Equal(Draw(200, 200, Scene).GetPixels(), screen.GetPixels());
    }

    [Fact]
    public void Tiles_keep_their_places_while_the_view_zooms()
    {
        var sprite = new Sprite(new PixelTexture(2, 1) { [0, 0] = Red, [1, 0] = Blue });
        var screen = new PixelTexture(200, 10);

        DrawLive(screen, painter => painter.DrawTiled(sprite, new Rect(0, 0, 200, 10), 20, Color.White));
        DrawLive(screen, painter => painter.DrawTiled(sprite, new Rect(0, 0, 200, 10), 26, Color.White));

        Assert.Equal([Red, Blue, Red, Blue], new[] { 8, 44, 60, 148 }.Select(x => screen[x, 5]));
    }

    [Fact]
    public void A_destroyed_texture_is_passed_over()
    {
        using var world = TestWorld.Create();
        var texture = new PixelTexture(2, 1);
        world.DestroyNow(texture);

        AssertRow([Red, Red], Draw(2, 1, painter =>
        {
            painter.DrawRect(new Rect(0, 0, 2, 1), Red);
            painter.DrawSprite(new Sprite(texture), new Rect(0, 0, 2, 1), Color.White);
            painter.DrawTiled(new Sprite(texture), new Rect(0, 0, 2, 1), 1, Color.White);
        }));
    }

    [Fact]
    public void Text_stands_upright_at_its_place()
    {
        var layout = new TextBlock("L", new TextStyle { Size = 100 }).Arrange(new Vector2(100, 120));
        var picture = Draw(100, 120, painter => painter.DrawText(layout, Vector2.Zero, Red));
        var inked = Enumerable.Range(0, 120).Where(y => picture[30, y].A > 0.5f).ToArray();

        Assert.InRange(inked.Length, 5, 12);
        Assert.Equal(layout.Bounds.Y + 100 * 0.244f, inked[0], 1.5f);
    }

    private static void AssertRow(IEnumerable<Color> expected, PixelTexture picture) =>
        Assert.Equal(expected.Select(color => color.ToHex()), picture.GetPixels().Select(color => color.ToHex()));

    private PixelTexture Draw(int width, int height, Action<Painter> draw)
    {
        var picture = new PixelTexture(width, height);
        renderer.DrawStill(picture, Color.Clear, draw);
        return picture;
    }

    private void DrawLive(PixelTexture screen, Action<Painter> draw) =>
        screen.Write(pixels => renderer.DrawLive(pixels, Color.Clear, draw));
}
