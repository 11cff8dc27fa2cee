using System.Numerics;

namespace Engine.Drawing.Looks;

/// <summary>What a look is given under a name: a number, a colour, a vector or a texture.</summary>
public readonly record struct LookValue(Vector4 Vector, Texture? Texture = null)
{
    /// <summary>How its texture lies on what is drawn.</summary>
    public Tiling Tiling { get; init; } = Tiling.Once;

    public float Number => Vector.X;

    public Color Color => Vector;

    public static implicit operator LookValue(float number) => new(new Vector4(number));

    public static implicit operator LookValue(Color color) => new(color);

    public static implicit operator LookValue(Vector4 vector) => new(vector);

    public static implicit operator LookValue(Texture? texture) => new(default, texture);
}
