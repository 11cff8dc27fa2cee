using System.Numerics;
using Engine.Geometry;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws pictures, meshes and texts, later ones over earlier ones. All lengths are those of the plane set by
/// <see cref="Place"/>, with y upwards. What lies outside the view costs next to nothing.
/// </summary>
public sealed partial class Painter
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly PictureCache pictures;
    private readonly DrawnResources drawn;
    private readonly SKPaint paint = new();
    private FrameRecorder recorder = null!;
    private SKCanvas canvas = null!;
    private FrameChanges? changes;
    private Matrix4x4 view;
    private Placement placement;

    internal Painter(PictureCache pictures, DrawnResources drawn, LookValues globals)
    {
        this.pictures = pictures;
        this.drawn = drawn;
        Globals = globals;
    }

    /// <summary>Values for the materials that lack their own.</summary>
    public LookValues Globals { get; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>From world points to screen pixels, y upwards.</summary>
    public Matrix4x4 View
    {
        get => view;
        set
        {
            view = value;
            Place(Matrix4x4.Identity);
        }
    }

    /// <summary>Whether it draws a single picture, and not one of a row of frames.</summary>
    private bool IsStill => changes == null;

    private bool IsInPerspective => view.M34 != 0;

    /// <summary>
    /// Sets the view for what stands in the world. A camera that looks straight at flat things shifts them by whole pixels, so
    /// that their pieces keep their places to each other while the view pans.
    /// </summary>
    public void ViewWorld(Matrix4x4 toScreen)
    {
        if (toScreen is { M14: 0, M24: 0, M34: 0, M44: 1 })
            toScreen.Translation = new Vector3(WholePixel(toScreen.M41), WholePixel(toScreen.M42), toScreen.M43);
        View = toScreen;
    }

    /// <summary>Sets the plane to draw in: the x and y axes of an object, given its matrix from own to world points.</summary>
    public void Place(in Matrix4x4 toWorld) => placement = new Placement(toWorld * view, Height);

    /// <summary>Whether any of an area can be seen.</summary>
    public bool IsVisible(Rect area) => BoundsOf(area).IntersectsWith(visible);

    public void DrawRect(Rect area, Color color, Material? material = null)
    {
        if (material?.Look is TiledLook look)
            DrawLayers(look, area, color, material);
        else
            FillArea(area, ColorsOf(material, color).Apply(Color.White));
    }

    /// <summary>Draws a picture stretched over an area.</summary>
    /// <returns>Whether it is there. What takes long to make isn't waited for: a later frame shows it.</returns>
    public bool DrawSprite(Sprite sprite, Rect area, Color color, Material? material = null) =>
        DrawPicture(sprite, default, 0, area, color, material);

    /// <summary>Whether a picture that was drawn before can be drawn again at once.</summary>
    public bool HasStill(Sprite sprite) => sprite.IsAlive() && sprite.Texture.IsAlive() && pictures.IsAtHand(PlainKey(sprite, default));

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

    /// <summary>Draws triangles in the colours of their corners, multiplied with those of a texture if one is given.</summary>
    public void DrawMesh(Mesh mesh, Texture? texture, Color color, Material? material = null)
    {
        if (mesh.Corners.IsEmpty)
            return;

        var triangles = mesh.ToDrawable(out var bounds);
        if (!IsVisible(bounds) || (texture != null && !texture.IsAlive()))
            return;

        var cornerColor = ColorsOf(material, color).Apply(Color.White);
        var picture = texture == null ? null : WholeTexture(texture, color, material, bounds);
        using var shader = picture?.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, SKMatrix.CreateScale(1f / picture.Width, 1f / picture.Height));
        NotePlaced(placement.Bounds(bounds), mesh.Fingerprint.And(picture?.UniqueId ?? 0).And(cornerColor));
        paint.Shader = shader;
        paint.Color = (shader == null ? cornerColor : Color.White.WithAlpha(cornerColor.A)).ToSkia();
        canvas.Save();
        canvas.Concat(placement.Upwards());
        canvas.DrawVertices(triangles, SKBlendMode.Modulate, paint);
        canvas.Restore();
        paint.Shader = null;
    }

    /// <param name="noted">Is told all that is drawn; none for a single picture.</param>
    internal void Begin(FrameRecorder target, int width, int height, Color background, FrameChanges? noted)
    {
        (recorder, Width, Height, changes) = (target, width, height, noted);
        canvas = recorder.Begin(width, height);
        canvas.Clear(background.ToSkia());
        paint.Reset();
        outerClips.Clear();
        isCutSquare = true;
        visible = new SKRect(0, 0, width, height);
        View = Matrix4x4.Identity;
    }

    /// <summary>Halves are common, and computed with small errors: all of them go up.</summary>
    private static float WholePixel(float position) => MathF.Floor(position + 0.51f);

    private static SKRect WholePixels(SKRect bounds) =>
        new(WholePixel(bounds.Left), WholePixel(bounds.Top), WholePixel(bounds.Right), WholePixel(bounds.Bottom));

    /// <summary>
    /// In perspective every depth pans by its own parts of a pixel. Edges that were rounded one by one would change a
    /// picture's size with each step; rounded up, the size stays, and neighbours still leave no gap.
    /// </summary>
    private static SKRect OfSteadySize(SKRect bounds) =>
        SKRect.Create(WholePixel(bounds.Left), WholePixel(bounds.Top), MathF.Ceiling(bounds.Width - 0.01f), MathF.Ceiling(bounds.Height - 0.01f));

    private SKRect TargetOf(SKRect bounds) => IsInPerspective ? OfSteadySize(bounds) : WholePixels(bounds);

    /// <summary>Whatever goes on the canvas must be noted, with all that decides how it looks: only where notes change is a frame drawn anew.</summary>
    private void Note(SKRect bounds, Fingerprint what)
    {
        if (NoteLook(bounds, what) is { } seen)
            recorder.Reach(seen);
    }

    /// <summary>Notes what nothing on the canvas shows by itself.</summary>
    /// <returns>Where it can be seen.</returns>
    private SKRect? NoteLook(SKRect bounds, Fingerprint what)
    {
        // Smoothed edges reach a little further.
        bounds.Inflate(1, 1);
        if (!bounds.IntersectsWith(visible))
            return null;

        var seen = SKRect.Intersect(bounds, visible);
        changes?.Note(seen, what);
        return seen;
    }

    private static PictureKey PlainKey(Sprite sprite, Border border) => new(sprite.Texture, sprite.Part, border, ColorRule.None, null);

    private void NotePlaced(SKRect bounds, Fingerprint what) => Note(bounds, what.And(placement.Upwards()));

    /// <param name="pattern">What the paint's shader shows, if it has one.</param>
    private void FillArea(Rect area, Color color, Fingerprint pattern = default)
    {
        var bounds = BoundsOf(area);
        if (color.A <= 0 || !bounds.IntersectsWith(visible))
            return;

        NotePlaced(bounds, pattern.And(area).And(color));
        paint.Color = color.ToSkia();
        if (placement.IsUpright)
        {
            canvas.DrawRect(WholePixels(bounds), paint);
            return;
        }

        using var outline = OnScreen(Outline(area));
        paint.IsAntialias = true;
        canvas.DrawPath(outline, paint);
        paint.IsAntialias = false;
    }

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
        if (!placement.IsUpright)
        {
            paint.IsAntialias = true;
            canvas.Save();
            canvas.Concat(placement.Downwards(new Vector2(area.X, area.YMax)));
            var turned = DrawPicture(key, size, SKRect.Create(area.Width, area.Height));
            NotePlaced(bounds, turned.And(area).And(alpha));
            canvas.Restore();
            paint.IsAntialias = false;
            return true;
        }

        var mirror = placement.Mirror;
        var isKept = !IsTooLargeToKeep(key, size);
        if (isKept)
            size = PictureHole.CutInto(key, size);
        if (isKept && size.Hole.IsEmpty && MayCopy(size))
        {
            var copy = CopyOf(key, size, IsRushingBy(target), out var look) with { Opacity = alpha, Mirror = mirror, IsRough = !isOfOwnSize && IsRushingBy(target) };
            Copy(copy, target, target);
            NoteLook(target, look.And(target).And(mirror).And(alpha));
            return true;
        }

        if (mirror != Vector2.One)
        {
            canvas.Save();
            canvas.Scale(mirror.X, mirror.Y, target.MidX, target.MidY);
        }

        if (size.Hole.IsEmpty)
            Note(target, DrawPicture(key, size, target).And(target).And(mirror).And(alpha));
        else
            DrawHollow(key, size, target);
        if (mirror != Vector2.One)
            canvas.Restore();
        return true;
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
    private Fingerprint DrawPicture(in PictureKey key, PictureSize size, SKRect target)
    {
        if (IsTooLargeToKeep(key, size))
        {
            DrawUncached(key, size, target);
            return default(Fingerprint).And(key.GetHashCode()).And(key.Texture.Version).And(size);
        }

        var picture = pictures.Get(key, size, IsStill, IsRushingBy(target));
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

    private SKImage WholeTexture(Texture texture, Color color, Material? material, Rect shownIn)
    {
        var all = new Rect(0, 0, texture.Width, texture.Height);
        var enlargement = Vector2.Max(Vector2.One, shownIn.Size * placement.ScaleAt(shownIn.Center) / all.Size);
        var size = PictureSize.Of(all.Size * MathF.Min(4, MathF.Ceiling(MathF.Max(enlargement.X, enlargement.Y))));
        return pictures.Get(KeyOf(texture, all, default, color, material, out _), size, IsStill);
    }

    private ColorRule ColorsOf(Material? material, Color tint)
    {
        if (material == null)
            return ColorRule.Multiply(tint);

        Watch(material);
        return material.Colors(Globals, tint);
    }

    private void Watch(Material material)
    {
        if (!IsStill)
            drawn.Add(material);
    }

    private bool TryGetKey(Sprite sprite, Border border, Color color, Material? material, out PictureKey key, out float alpha)
    {
        (key, alpha) = (default, 0);
        if (sprite.Texture.IsAlive())
            key = KeyOf(sprite.Texture, sprite.Part, border, color, material, out alpha);
        return alpha > 0;
    }

    private PictureKey KeyOf(Texture texture, Rect part, Border border, Color color, Material? material, out float alpha)
    {
        if (!IsStill)
            drawn.Add(texture);
        var colors = ColorsOf(material, color);
        alpha = MathF.Min(colors.Alpha, 1);
        return new PictureKey(texture, part, border, colors.Opaque(), material?.Shading(Globals));
    }
}
