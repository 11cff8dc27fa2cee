using SkiaSharp;
using Tool.Models.Rendering;

namespace Tool.Scenery;

/// <summary>
/// What a piece of scenery is put together on, from the back to the front. As on the models' photos, the light comes from
/// the upper left, and the eye sees the upper and right edges.
/// </summary>
internal sealed class Sheet(SKCanvas canvas)
{
    public const uint Board = 0xdfc094;
    public const uint Cream = 0xfdf7ea;
    public const uint Ink = 0x4a3524;

    private const uint CutEdge = 0xc9a36c;
    private const uint Dusk = 0x2c1708;

    private readonly Random random = new(7);

    /// <summary>The same ones each time that the picture is drawn.</summary>
    public float Any(float least, float most) => float.Lerp(least, most, random.NextSingle());

    /// <summary>Corrugated board, painted up to a narrow rim.</summary>
    /// <param name="lower">The paint at its lower end, if it changes on the way down.</param>
    /// <param name="painting">What is painted or glued on it, and ends at its edge.</param>
    public void Cut(Form form, uint paint, uint? lower = null, Action? painting = null, float thickness = 6)
    {
        var face = form.Uneven();
        Shadow(face.At(thickness, thickness * 0.6f), blur: thickness, strength: 0.38f);
        for (var depth = thickness; depth > 0; depth -= 0.5f)
            Fill(face.At(0.8f * depth, -0.7f * depth), depth == thickness ? Board : CutEdge);
        Line(face.At(0.4f * thickness, -0.35f * thickness), 0x7a5630, 0.5f * thickness, alpha: 0.75f, dash: 2.6f);
        Wash(face, paint, lower);
        Within(face, () =>
        {
            painting?.Invoke();
            for (var x = face.Outline.Bounds.Left; x < face.Outline.Bounds.Right; x += 8)
                Fill(Form.Box(x, face.Outline.Bounds.Top, 3, face.Outline.Bounds.Height), Dusk, alpha: 0.028f);
            Line(face, 0xecd5ab, MathF.Min(5, thickness));
        });
    }

    /// <summary>Board that lies flat, and shows the flutes of its front edge.</summary>
    public void Slab(Form form, uint paint, Action? painting = null, float thickness = 13)
    {
        var face = form.Uneven();
        Shadow(face.At(5, thickness + 4), blur: 6, strength: 0.55f);
        for (var depth = thickness; depth > 0; depth -= 0.5f)
            Fill(face.At(0, depth), depth > thickness - 2 ? CutEdge : 0x80592f);
        var flute = Form.Polygon(0, thickness / 2 - 1, 5, 1 - thickness / 2, 10, thickness / 2 - 1, 5, 4.5f - thickness / 2).Outline;
        using (var flutes = new SKPaint { IsAntialias = true, Color = Color(Board), PathEffect = SKPathEffect.Create1DPath(flute, 9, 0, SKPath1DPathEffectStyle.Translate) })
            Within(face.At(0, thickness), () => canvas.DrawPath(face.At(-5, thickness / 2).Outline, flutes));
        Fill(face, paint);
        Within(face, () =>
        {
            painting?.Invoke();
            Fade(face, Dusk, 0.22f, 0);
            Line(face, 0xecd5ab, 5);
        });
    }

    /// <summary>Coloured paper, glued on what is there.</summary>
    public void Paper(Form form, uint paint, uint? lower = null, Action? painting = null)
    {
        var face = form.Uneven();
        Shadow(face.At(1.2f, 2), blur: 1.8f, strength: 0.36f);
        Wash(face, paint, lower);
        Within(face, () =>
        {
            painting?.Invoke();
            Line(face.At(0.7f, 1), 0xffffff, 1.2f, alpha: 0.3f);
        });
    }

    /// <summary>Something round that stands upright: light on its left, shade on its right.</summary>
    public void Round(Form form, uint paint, Action? painting = null) => Paper(form, paint, painting: () =>
    {
        painting?.Invoke();
        var box = form.Outline.Bounds;
        SKColor[] tones = [Color(0xffffff, 0), Color(0xffffff, 0.35f), Color(0xffffff, 0), Color(Dusk, 0), Color(Dusk, 0.35f)];
        Shaded(form, SKShader.CreateLinearGradient(new(box.Left, 0), new(box.Right, 0), tones, [0, 0.22f, 0.5f, 0.55f, 1], SKShaderTileMode.Clamp));
    });

    public void Fill(Form form, uint paint, float alpha = 1)
    {
        using var brush = new SKPaint { IsAntialias = true, Color = Color(paint, alpha) };
        canvas.DrawPath(form.Outline, brush);
    }

    /// <summary>From one paint at the top to another, or to a slightly darker one, at the bottom.</summary>
    public void Wash(Form form, uint paint, uint? lower = null)
    {
        Downwards(form, Color(paint), Color(lower ?? paint));
        if (lower is null)
            Fade(form, Dusk, 0, 0.12f);
    }

    public void Fade(Form form, uint paint, float alphaAtTop, float alphaAtBottom) => Downwards(form, Color(paint, alphaAtTop), Color(paint, alphaAtBottom));

    public void Line(Form form, uint paint, float width, float alpha = 1, float dash = 0)
    {
        using var pen = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = Color(paint, alpha), StrokeJoin = SKStrokeJoin.Round };
        if (dash > 0)
            pen.PathEffect = SKPathEffect.CreateDash([dash, dash], 0);
        else
            pen.StrokeCap = SKStrokeCap.Round;
        canvas.DrawPath(form.Outline, pen);
    }

    public void Shadow(Form form, float blur, float strength = 0.35f) => Haze(form, Dusk, blur, strength);

    public void Haze(Form form, uint paint, float blur, float strength)
    {
        using var brush = new SKPaint { IsAntialias = true, Color = Color(paint, strength), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
        canvas.DrawPath(form.Outline, brush);
    }

    public void Tape(float x, float y, float turn, float length = 40, uint paint = 0xf6e7b8) =>
        Fill(Form.Polygon(-length / 2, -7, length / 2, -7, length / 2 - 2, -3, length / 2 + 1, 1, length / 2 - 1, 7, -length / 2, 7, 2 - length / 2, 2, -1 - length / 2, -2).At(x, y, turn), paint, alpha: 0.85f);

    /// <summary>Squares in two paints, as on a racing flag.</summary>
    public void Chequer(float left, float top, int columns, int rows, float width, float height, uint paint, uint other)
    {
        Fill(Form.Box(left, top, columns * width, rows * height), other);
        for (var i = 0; i < columns * rows; i++)
        {
            if ((i % columns + i / columns) % 2 == 0)
                Fill(Form.Box(left + i % columns * width, top + i / columns * height, width, height), paint);
        }
    }

    /// <summary>Draws something so many times, anywhere in an area.</summary>
    public void Scatter(int count, float left, float top, float width, float height, Action<float, float> draw)
    {
        for (var i = 0; i < count; i++)
            draw(Any(left, left + width), Any(top, top + height));
    }

    /// <summary>A photo, standing on the middle of its lower edge.</summary>
    public void Put(SKBitmap photo, float x, float bottom, float scale)
    {
        using (photo)
            canvas.Put(photo, x - photo.Width * scale / 2, bottom - photo.Height * scale, scale);
    }

    public void Within(Form form, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(form.Outline, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <param name="flatten">Below 1 for what lies on the table.</param>
    public void At(float x, float y, Action draw, float turn = 0, float scale = 1, float flatten = 1)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale, scale * flatten);
        canvas.RotateDegrees(turn);
        draw();
        canvas.Restore();
    }

    /// <summary>Lays the fibres of paper over all that is there.</summary>
    public void AddGrain()
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(0.35f, 0.5f, 2, 3);
        using var toGrey = SKColorFilter.CreateColorMatrix([2, 0, 0, 0, -0.3f, 2, 0, 0, 0, -0.4f, 2, 0, 0, 0, -0.52f, 0, 0, 0, 0, 0.05f]);
        using var grain = new SKPaint { Shader = noise, ColorFilter = toGrey, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(grain);
    }

    private static SKColor Color(uint paint, float alpha = 1) => new SKColor(paint).WithAlpha((byte)(255 * alpha));

    private void Downwards(Form form, SKColor upper, SKColor lower) =>
        Shaded(form, SKShader.CreateLinearGradient(new(0, form.Outline.Bounds.Top), new(0, form.Outline.Bounds.Bottom), [upper, lower], SKShaderTileMode.Clamp));

    private void Shaded(Form form, SKShader shader)
    {
        using var brush = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(form.Outline, brush);
        shader.Dispose();
    }
}
