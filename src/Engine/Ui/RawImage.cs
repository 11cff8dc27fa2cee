using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Shows a texture, or a part of it, without a sprite.</summary>
public sealed class RawImage : Graphic
{
    private Sprite? shown;

    [Authored]
    public Texture? Texture
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>In shares of the texture, from its lower left corner.</summary>
    [Authored]
    public Rect Part
    {
        get;
        set => Set(ref field, value);
    } = new(0, 0, 1, 1);

    public override void MarkChanged()
    {
        shown = null;
        base.MarkChanged();
    }

    protected internal override void Draw(Painter painter, float opacity)
    {
        if (Texture.IsAlive())
            painter.DrawSprite(shown ??= Cut(Texture), RectTransform.Rect, Faded(opacity), Material);
        else
            painter.DrawRect(RectTransform.Rect, Faded(opacity), Material);
    }

    private Sprite Cut(Texture texture) =>
        new(texture, new Rect(Part.X * texture.Width, Part.Y * texture.Height, Part.Width * texture.Width, Part.Height * texture.Height));
}
