using System.Numerics;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Drawing;

/// <summary>A part of a texture, ready to be shown: with its pivot, its scale, and the border that stays when it is stretched.</summary>
public sealed class Sprite(Texture texture, Rect? part = null, Vector2? pivot = null, float pixelsPerUnit = 100, Border border = default) : Destroyable
{
    public Texture Texture { get; } = texture;

    public string Name { get; set; } = texture.Name;

    /// <summary>In the texture's pixels, counted from its lower left corner.</summary>
    public Rect Part => part ??= new Rect(0, 0, Texture.Width, Texture.Height);

    /// <summary>The point that its position means, as a share of its size.</summary>
    public Vector2 Pivot { get; } = pivot ?? new Vector2(0.5f);

    public float PixelsPerUnit { get; } = pixelsPerUnit;

    public Border Border { get; } = border;
}
