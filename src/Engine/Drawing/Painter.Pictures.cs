using System.Numerics;
using Engine.Drawing.Frames;
using Engine.Drawing.Looks;
using Engine.Drawing.Pictures;
using Engine.Geometry;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>Draws a picture stretched over an area.</summary>
    /// <returns>Whether it is there. What takes long to make isn't waited for: a later frame shows it.</returns>
    public bool DrawSprite(Sprite sprite, Rect area, Color color, Material? material = null) =>
        DrawPicture(sprite, default, 0, area, color, material);

    /// <summary>Whether a picture that was drawn before can be drawn again at once.</summary>
    public bool IsAtHand(Sprite sprite) => sprite.IsAlive() && sprite.Texture.IsAlive() && pictures.IsAtHand(PlainKey(sprite, default));

    /// <summary>Draws a picture of which only the middle is stretched, not the border.</summary>
    /// <param name="unitsPerPixel">The length that one pixel of the border takes.</param>
    public void DrawSliced(Sprite sprite, Rect area, float unitsPerPixel, Color color, Material? material = null) =>
        DrawPicture(sprite, sprite.Border, sprite.Border.IsEmpty ? 0 : unitsPerPixel, area, color, material);

    /// <summary>Draws the share of a picture that a progress has reached.</summary>
    /// <inheritdoc cref="DrawSprite" path="/returns"/>
    public bool DrawFilled(Sprite sprite, Rect area, Fill fill, Color color, Material? material = null)
    {
        if (fill.Amount <= 0 || !IsVisible(area))
            return true;

        NotePlaced(placement.Bounds(area), default(Fingerprint).And((fill.Method, fill.Amount, fill.Start, fill.Clockwise ? 1 : 0)));
        canvas.Save();
        ClipTo(fill.Outline(area));
        var isThere = DrawSprite(sprite, area, color, material);
        canvas.Restore();
        return isThere;
    }

    private static PictureKey PlainKey(Sprite sprite, Border border) => new(sprite.Texture, sprite.Part, border, ColorRule.None, null);

    /// <inheritdoc cref="DrawSprite" path="/returns"/>
    private bool DrawPicture(Sprite sprite, Border border, float unitsPerPixel, Rect area, Color color, Material? material)
    {
        var bounds = BoundsOf(area);
        if (IsInPerspective && !IsStill && !bounds.IntersectsWith(visible) && sprite.Texture.IsAlive())
            Anticipate(PlainKey(sprite, border), bounds);
        if (!bounds.IntersectsWith(visible) || !TryGetKey(sprite, border, color, material, out var key, out var alpha))
            return true;

        var scale = placement.ScaleAt(area.Center);
        var target = TargetOf(bounds);
        var size = PictureSize.Of(placement.IsUpright ? new Vector2(target.Width, target.Height) : area.Size * scale, scale * unitsPerPixel);
        var isOfOwnSize = key.IsPacked && (IsHuge(key, size) || IsEnlarged(key, size));
        if (isOfOwnSize)
            size = PictureSize.Of(key.Part.Size);
        if (!IsStill && !IsTooLargeToKeep(key, size) && !pictures.IsReady(key, size))
            return false;

        paint.Color = Color.White.WithAlpha(alpha).ToSkia();
        if (placement.IsUpright)
            DrawUpright(key, size, target, alpha, isRough: !isOfOwnSize && IsRushingBy(target));
        else
            DrawTurned(key, size, area, bounds, alpha);
        return true;
    }

    /// <summary>A large picture is copied, one with a hole is put together, and any other is left to Skia.</summary>
    private void DrawUpright(in PictureKey key, PictureSize size, SKRect target, float alpha, bool isRough)
    {
        var mirror = placement.Mirror;
        var isKept = !IsTooLargeToKeep(key, size);
        if (isKept)
            size = PictureHole.CutInto(key, size);
        if (isKept && size.Hole.IsEmpty && MayCopy(size))
        {
            Copy(CopyOf(key, size, IsRushingBy(target), out var look) with { Opacity = alpha, Mirror = mirror, IsRough = isRough }, target, target);
            NoteLook(target, look.And(target).And(mirror).And(alpha));
            return;
        }

        if (mirror != Vector2.One)
        {
            canvas.Save();
            canvas.Scale(mirror.X, mirror.Y, target.MidX, target.MidY);
        }

        if (size.Hole.IsEmpty)
            Note(target, PutOnCanvas(key, size, target).And(target).And(mirror).And(alpha));
        else
            DrawHollow(key, size, target);
        if (mirror != Vector2.One)
            canvas.Restore();
    }

    /// <summary>Draws what is turned, or seen from the side.</summary>
    private void DrawTurned(in PictureKey key, PictureSize size, Rect area, SKRect bounds, float alpha)
    {
        paint.IsAntialias = true;
        canvas.Save();
        canvas.Concat(placement.Downwards(new Vector2(area.X, area.YMax)));
        NotePlaced(bounds, PutOnCanvas(key, size, SKRect.Create(area.Width, area.Height)).And(area).And(alpha));
        canvas.Restore();
        paint.IsAntialias = false;
    }

    /// <summary>Scenery that a camera may pan to must not hold up the frame in which it comes into view.</summary>
    private void Anticipate(in PictureKey key, SKRect bounds)
    {
        // More than a fast pan passes while a file is decoded.
        var reach = Width / 2;
        if (bounds.Right < -reach || bounds.Left > Width + reach || !key.IsPacked)
            return;

        // It may never be seen, so it gets no more than a quarter of its pixels.
        var size = OfSteadySize(bounds).Size;
        pictures.Prepare(key, PictureSize.Of(Vector2.Min(new Vector2(size.Width, size.Height), key.Part.Size / 2)));
    }

    /// <returns>Which picture it has drawn.</returns>
    private Fingerprint PutOnCanvas(in PictureKey key, PictureSize size, SKRect target)
    {
        if (IsTooLargeToKeep(key, size))
        {
            DrawUncached(key, size, target);
            return default(Fingerprint).And(key.GetHashCode()).And(key.Texture.Version).And(size);
        }

        var picture = pictures.GetImage(key, size, IsStill, IsRushingBy(target));
        DrawImage(picture, target, IsRushingBy(target));
        return default(Fingerprint).And(picture.UniqueId);
    }

    private void DrawImage(SKImage image, SKRect target, bool isRushingBy)
    {
        if (placement.IsUpright && image.Width == target.Width && image.Height == target.Height)
            canvas.DrawImage(image, target.Left, target.Top, SKSamplingOptions.Default, paint);
        else
            canvas.DrawImage(image, target, isRushingBy ? SKSamplingOptions.Default : Smooth, paint);
    }

    /// <summary>
    /// Large scenery in perspective has a stand-in only while the camera moves in or out. Nobody misses the smoothing then,
    /// which over several layers would take most of the frame.
    /// </summary>
    private bool IsRushingBy(SKRect target) => IsInPerspective && placement.IsUpright && target.Width * target.Height > Height * Height / 5f;

    private bool IsHuge(in PictureKey key, PictureSize size) => size.Bytes > 8L * Width * Height && key.Shading == null;

    /// <summary>Whether more pixels than its file has would only take memory, since it can be enlarged while it is copied.</summary>
    private bool IsEnlarged(in PictureKey key, PictureSize size) =>
        size.Width > key.Part.Width && size.Height > key.Part.Height && key.Shading == null && placement.IsUpright && MayCopy(PictureSize.Of(key.Part.Size));

    /// <summary>A packed one is kept in its own size.</summary>
    private bool IsTooLargeToKeep(in PictureKey key, PictureSize size) => !key.IsPacked && IsHuge(key, size);

    /// <summary>Of a picture much larger than the screen only a part can be seen: no use to keep it all.</summary>
    private void DrawUncached(in PictureKey key, PictureSize size, SKRect target)
    {
        canvas.SaveLayer(paint);
        canvas.ClipRect(target);
        canvas.Translate(target.Left, target.Top);
        canvas.Scale(target.Width / size.Width, target.Height / size.Height);
        PictureMaker.Draw(canvas, key, size);
        canvas.Restore();
    }
}
