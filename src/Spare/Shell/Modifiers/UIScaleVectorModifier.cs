using System.Numerics;

namespace Halix;

/// <summary>Scales width and height each on its own, and leaves no depth.</summary>
public sealed class UIScaleVectorModifier : VectorModifier
{
    [Authored]
    public bool UseXScale { get; set; } = true;

    [Authored]
    public bool UseYScale { get; set; } = true;

    public Vector2 GetScale(Vector2 current, Vector2 target) => new(UseXScale ? target.X : current.X, UseYScale ? target.Y : current.Y);

    protected override void Write(Vector2 value) => Transform.LocalScale = new Vector3(GetScale(Transform.LocalScale.AsVector2(), value), 0);
}
