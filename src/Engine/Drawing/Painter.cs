using System.Numerics;
using Engine.Drawing.Frames;
using Engine.Drawing.Looks;
using Engine.Drawing.Pictures;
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

    private SKImage WholeTexture(Texture texture, Color color, Material? material, Rect shownIn)
    {
        var all = new Rect(0, 0, texture.Width, texture.Height);
        var enlargement = Vector2.Max(Vector2.One, shownIn.Size * placement.ScaleAt(shownIn.Center) / all.Size);
        var size = PictureSize.Of(all.Size * MathF.Min(4, MathF.Ceiling(MathF.Max(enlargement.X, enlargement.Y))));
        return pictures.GetImage(KeyOf(texture, all, default, color, material, out _), size, IsStill);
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
