using Halix;
using SkiaSharp;
using Tool.Models.Rendering;

namespace Tool.Scenery;

/// <summary>One picture of the lobby.</summary>
/// <param name="Name">Its path below "resources/Lobby".</param>
/// <param name="Frame">What it takes in of the sheet.</param>
internal sealed record Piece(string Name, SKRect Frame, Action<Sheet> Draw)
{
    /// <summary>How far it is out of focus, in units. The models' worlds are sharp, so the eye goes to them.</summary>
    public float Blur { get; init; }

    /// <summary>Darkens what is seen right beside it, which lifts it off a busy ground.</summary>
    public bool HasHalo { get; init; }

    /// <summary>Drawn around its middle.</summary>
    public static Piece Around(string name, float width, float height, Action<Sheet> draw) => new(name, SKRect.Create(-width / 2, -height / 2, width, height), draw);

    /// <summary>Drawn from its upper left corner.</summary>
    public static Piece From(string name, float width, float height, Action<Sheet> draw) => new(name, SKRect.Create(width, height), draw);

    /// <summary>Drawn upwards from the middle of its foot, with room for a shadow below.</summary>
    public static Piece Standing(string name, float width, float height, Action<Sheet> draw) => new(name, SKRect.Create(-width / 2, -height, width, height + 20), draw);

    public void WriteInto(string content)
    {
        const float Scale = LobbyLayer.PixelsPerUnit;
        using var sharp = Bitmaps.Drawn((int)(Frame.Width * Scale), (int)(Frame.Height * Scale), canvas =>
        {
            canvas.Scale(Scale);
            canvas.Translate(-Frame.Left, -Frame.Top);
            var sheet = new Sheet(canvas);
            Draw(sheet);
            sheet.AddGrain();
        });
        using var lens = new SKPaint();
        lens.ImageFilter = HasHalo
            ? SKImageFilter.CreateDropShadow(0, -4 * Scale, 7 * Scale, 7 * Scale, new SKColor(0x991c1410))
            : SKImageFilter.CreateBlur(Blur * Scale, Blur * Scale, SKShaderTileMode.Clamp, null, SKRect.Create(sharp.Width, sharp.Height));
        using var picture = Bitmaps.Drawn(sharp.Width, sharp.Height, canvas => canvas.Put(sharp, 0, 0, paint: lens));
        picture.Save(Path.Combine(content, "resources", "Lobby", Name + ".webp"), quality: 88);
    }
}
