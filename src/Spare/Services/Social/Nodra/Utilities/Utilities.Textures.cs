using Pivra;

namespace Kivo.Nodra;

public static partial class Utilities
{
    private static readonly Dictionary<string, Color> DummyColors = new()
    {
        ["white"] = Color.White,
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 1, 0),
        ["transpgreen"] = new(0, 1, 0, 0.3f),
        ["blue"] = new(0, 0, 1),
        ["shade"] = new(0, 0, 0, 0.4f),
        ["gray"] = new(0.5f, 0.5f, 0.5f),
        ["menuGray"] = Color.FromBytes(182, 182, 182),
        ["introVideoShadeStripe"] = new(0, 0, 0, 0.43f),
        ["menuBrigherGray"] = Color.FromBytes(173, 187, 190),
        ["answerBarGray"] = Color.FromBytes(250, 250, 250),
        ["menuBlue"] = Color.FromBytes(224, 237, 245),
        ["menuBrigherBlue"] = Color.FromBytes(241, 246, 250),
        ["guideBarBlue"] = Color.FromBytes(232, 246, 249),
        ["lobbyMenuBlue"] = Color.FromBytes(29, 157, 202),
        ["fullyTransparent"] = new(1, 1, 1, 0),
        ["infoRectGray"] = Color.FromBytes(226, 226, 226),
        ["dimTex"] = new(0, 0, 0, 0.4f),
        ["startBackground"] = Color.FromBytes(202, 232, 242),
    };

    private static readonly ClassWide<Dictionary<string, PixelTexture>> DummyTex = new();
    private static readonly ClassWide<Dictionary<int, PixelTexture>> ColorTex = new();

    /// <summary>One pixel of a named colour.</summary>
    /// <exception cref="KeyNotFoundException">There is no colour of that name.</exception>
    public static PixelTexture GetDummyTexture(string color) => (DummyTex.Value ??= DummyColors.ToDictionary(entry => entry.Key, entry => Filled(entry.Value, 1, 1)))[color];

    public static void PopulateColorTex(IReadOnlyDictionary<int, Color> map) =>
        ColorTex.Value = map.ToDictionary(entry => entry.Key, entry => CreateTextureForColor(entry.Value, 1, 1));

    public static PixelTexture? GetTextureForColorId(int id) => ColorTex.Value?.GetValueOrDefault(id);

    /// <summary>Opaque, whatever the colour's alpha.</summary>
    public static PixelTexture CreateTextureForColor(Color c, int sizeX, int sizeY) => Filled(c.WithAlpha(1), sizeX, sizeY);

    /// <summary>A new texture: the given one as the material shows it.</summary>
    public static PixelTexture BlitTextures(Texture t1, Material blitMat)
    {
        var target = new PixelTexture(t1.Width, t1.Height);
        using var renderer = new Renderer();
        renderer.DrawStill(target, Color.Clear, painter => painter.DrawSprite(new Sprite(t1), new Rect(0, 0, t1.Width, t1.Height), Color.White, blitMat));
        return target;
    }

    /// <summary>A new texture without the clear borders, for which the old one is destroyed. One that shows no more than a line stays.</summary>
    public static PixelTexture TrimImage(PixelTexture src)
    {
        if (src.FindUsedPart() is not { Width: > 1, Height: > 1 } used)
            return src;

        var trimmed = Cut(src, used);
        App.World.Destroy(src);
        return trimmed;
    }

    /// <summary>A line inside the rectangle, in textures of <see cref="GetDummyTexture"/>.</summary>
    /// <param name="mode">From 1 on, a second line lies outside it on the right and below; from 2 on, all around.</param>
    public static void DrawRectOutline(DeveloperGui gui, Rect r, int mode, string innerOutline, string outterOutline)
    {
        Draw(innerOutline, r with { Height = 1 }, r with { Width = 1 }, new(r.XMax - 1, r.Y, 1, r.Height), new(r.X, r.YMax - 1, r.Width, 1));
        if (mode >= 1)
            Draw(outterOutline, new(r.XMax, r.Y, 1, r.Height + 1), new(r.X, r.YMax, r.Width, 1));
        if (mode >= 2)
            Draw(outterOutline, new(r.X - 1, r.Y - 1, r.Width + 2, 1), new(r.X - 1, r.Y, 1, r.Height + 1));

        void Draw(string color, params ReadOnlySpan<Rect> lines)
        {
            foreach (var line in lines)
                gui.Picture(line, GetDummyTexture(color));
        }
    }

    private static PixelTexture Filled(Color color, int width, int height)
    {
        var texture = new PixelTexture(width, height);
        texture.Fill(color);
        return texture;
    }

    private static PixelTexture Cut(PixelTexture source, Rect part)
    {
        var cut = new PixelTexture((int)part.Width, (int)part.Height, source.Name);
        cut.SetPixels([.. Enumerable.Range(0, cut.Width * cut.Height).Select(i => source[(int)part.X + i % cut.Width, (int)part.Y + i / cut.Width])]);
        return cut;
    }
}
