using System.Numerics;

namespace Engine.Drawing.Looks;

/// <summary>
/// How a texture lies on a surface. The point that would show the texture at p, from (0, 0) at the lower left to
/// (1, 1), shows it at p × <paramref name="Scale"/> + <paramref name="Offset"/>; beyond its edges it repeats.
/// </summary>
public readonly record struct Tiling(Vector2 Scale, Vector2 Offset)
{
    /// <summary>Stretched over the surface, once.</summary>
    public static Tiling Once { get; } = new(Vector2.One, Vector2.Zero);
}
