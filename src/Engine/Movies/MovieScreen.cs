using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Movies;

/// <summary>What is seen in the place of a world while a movie plays.</summary>
internal sealed class MovieScreen(World world, Color background, MovieControls controls, MovieScaling scaling)
{
    /// <summary>A file on this machine is there before the waiting shows.</summary>
    private const double QuietWait = 0.3;

    private PixelTexture? picture;
    private Sprite? sprite;
    private float progress;
    private double waited;

    public void ShowWaiting(double seconds)
    {
        waited = seconds;
        world.DrawingStamp++;
    }

    /// <summary>Any thread may call it. Fresh memory for a large picture takes longer to come than a frame has.</summary>
    public void MakeRoom(Movie movie) => picture = new PixelTexture(movie.Width, movie.Height, "Movie");

    public unsafe void Show(byte[] pixels, float share)
    {
        picture!.Write(buffer => pixels.CopyTo(new Span<byte>((void*)buffer.Address, buffer.RowBytes * buffer.Height)));
        sprite ??= new Sprite(picture);
        progress = share;
        world.DrawingStamp++;
    }

    public void Free() => world.Destroy(picture);

    public void Draw(Painter painter)
    {
        var room = world.Screen.Size;
        painter.DrawRect(new Rect(Vector2.Zero, room), background);
        if (sprite is null)
        {
            DrawWaiting(painter, room);
            return;
        }

        var fit = room / sprite.Part.Size;
        var size = Vector2.Round(sprite.Part.Size * (scaling == MovieScaling.AspectFit ? MathF.Min(fit.X, fit.Y) : MathF.Max(fit.X, fit.Y)));
        painter.DrawSprite(sprite, new Rect(Vector2.Round((room - size) / 2), size), Color.White);
        if (controls == MovieControls.Minimal)
            painter.DrawRect(new Rect(0, 0, room.X * progress, MathF.Ceiling(room.Y / 130)), Color.White.WithAlpha(0.8f));
    }

    /// <summary>Three squares that hop in turn.</summary>
    private void DrawWaiting(Painter painter, Vector2 room)
    {
        var side = MathF.Round(room.Y / 36);
        for (var i = -1; i <= 1 && waited > QuietWait; i++)
        {
            var hop = MathF.Max(0, (float)Math.Sin(waited * 7 - i));
            painter.DrawRect(new Rect(room / 2 + side * new Vector2(2 * i - 0.5f, hop - 0.5f), new Vector2(side)), Color.White.WithAlpha(0.5f + hop / 2));
        }
    }
}
