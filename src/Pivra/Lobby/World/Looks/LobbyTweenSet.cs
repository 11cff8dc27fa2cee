namespace Halix;

/// <summary>The way of one number of the lobby's look.</summary>
public readonly record struct LobbyTweenSet(float From, float To, Curve Curve)
{
    public float At(float normalizedTime) => From + (To - From) * Curve.At(normalizedTime);
}
