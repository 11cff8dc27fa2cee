using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui.Layouts;

namespace Engine.Ui;

/// <summary>Shows a sprite, or a plain area in its colour when it has none.</summary>
public class Image : Graphic, ILayoutSource
{
    private ImageMesh? mesh;
    private Sprite? drawnLast;

    [Authored]
    public Sprite? Sprite
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>Shown in place of the sprite for as long as it is set.</summary>
    public Sprite? OverrideSprite
    {
        get;
        set => SetMeasured(ref field, value);
    }

    [Authored]
    public ImageMode Mode
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>Whether a plain or filled sprite keeps its proportions and leaves some of the rectangle free.</summary>
    [Authored]
    public bool KeepsAspect
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Canvas units to the sprite's pixel, for its natural size, its border and its tiles. None leaves that to the canvas and the sprite.</summary>
    [Authored]
    public float? PixelSize
    {
        get;
        set => SetMeasured(ref field, value);
    }

    /// <summary>Which part of it shows in <see cref="ImageMode.Filled"/>.</summary>
    [Authored]
    public Fill Fill
    {
        get;
        set => Set(ref field, value);
    } = new(FillMethod.Radial, 1, Edge.Top);

    public float FillAmount
    {
        get => Fill.Amount;
        set => Fill = Fill with { Amount = value };
    }

    /// <summary>What it shows now.</summary>
    public Sprite? ShownSprite => OverrideSprite.IsAlive() ? OverrideSprite : Sprite.IsAlive() ? Sprite : null;

    /// <summary>The sprite's own size in canvas units.</summary>
    public Vector2 NaturalSize => ShownSprite is { } sprite ? sprite.Part.Size * UnitsPerPixel(sprite) : Vector2.Zero;

    /// <summary>Whether <see cref="BuildMesh"/> makes something else than the sprite.</summary>
    protected internal virtual bool HasOwnMesh => false;

    private ImageMesh ImageMesh => mesh ??= new ImageMesh(this);

    /// <summary>What the sprite covers.</summary>
    protected Rect ShownArea => KeepsAspect && Mode is ImageMode.Plain or ImageMode.Filled && ShownSprite is { } sprite
        ? Fitted(sprite.Part.Size)
        : RectTransform.Rect;

    public void SetNaturalSize()
    {
        if (ShownSprite != null)
            RectTransform.Size = NaturalSize;
    }

    public LayoutSize? Measure(Axis axis)
    {
        if (ShownSprite is not { } sprite || Mode == ImageMode.Tiled)
            return null;

        var border = sprite.Border;
        var size = Mode == ImageMode.Sliced ? new Vector2(border.Left + border.Right, border.Bottom + border.Top) : sprite.Part.Size;
        return new LayoutSize(0, size[(int)axis] * UnitsPerPixel(sprite));
    }

    public override void MarkChanged()
    {
        mesh?.MarkChanged();
        base.MarkChanged();
    }

    protected internal override void Draw(Painter painter, float opacity)
    {
        if (HasOwnMesh || (RectTransform.MayHaveEffects && ImageMesh.HasEffects))
            painter.DrawMesh(ImageMesh.Update(), ShownSprite?.Texture, Color.White.WithAlpha(opacity), Material);
        else if (ShownSprite is { } sprite)
            DrawOrLag(painter, sprite, Faded(opacity));
        else
            painter.DrawRect(RectTransform.Rect, Faded(opacity), Material);
    }

    /// <summary>
    /// Fills the empty mesh in the space of its rectangle, its colour in every corner. Called when it is drawn after it
    /// was marked as changed; then the mesh effects beside it have their turn.
    /// </summary>
    protected internal virtual void BuildMesh(Mesh built) => SpriteMesh.Build(built, ShownSprite, Mode == ImageMode.Sliced, ShownArea, Color, UnitsPerPixel(ShownSprite));

    protected internal override void Release() => mesh?.Dispose();

    /// <summary>While a new picture is decoded the one before stays, if that was of the same size.</summary>
    private void DrawOrLag(Painter painter, Sprite sprite, Color tint)
    {
        if (Draw(painter, sprite, tint))
            drawnLast = sprite;
        else if (drawnLast?.Part.Size == sprite.Part.Size && painter.IsAtHand(drawnLast))
            Draw(painter, drawnLast, tint);
    }

    /// <returns>Whether it is there already.</returns>
    private bool Draw(Painter painter, Sprite sprite, Color tint)
    {
        switch (Mode)
        {
            case ImageMode.Sliced:
                painter.DrawSliced(sprite, RectTransform.Rect, UnitsPerPixel(sprite), tint, Material);
                return true;
            case ImageMode.Tiled:
                painter.DrawTiled(sprite, RectTransform.Rect, UnitsPerPixel(sprite), tint, Material);
                return true;
            case ImageMode.Filled:
                return painter.DrawFilled(sprite, ShownArea, Fill, tint, Material);
            default:
                return painter.DrawSprite(sprite, ShownArea, tint, Material);
        }
    }

    /// <summary>The largest area of these proportions; what is left free lies around it as the pivot says.</summary>
    private Rect Fitted(Vector2 proportions)
    {
        var area = RectTransform.Rect;
        var size = proportions * MathF.Min(area.Width / proportions.X, area.Height / proportions.Y);
        return new Rect(area.Position + (area.Size - size) * RectTransform.Pivot, size);
    }

    private float UnitsPerPixel(Sprite? sprite) => sprite == null ? 1 : PixelSize ?? (Canvas?.ReferencePixelsPerUnit ?? 100) / sprite.PixelsPerUnit;
}
