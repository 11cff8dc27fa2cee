using System.Numerics;

namespace Programming;

/// <summary>A place that goes with the hand exactly, and swings to where it belongs once the hand lets go.</summary>
/// <param name="damping">The less, the longer it swings.</param>
internal sealed class Wobble(float damping)
{
    private const float Stiffness = 700;
    private const float AtRest = 0.002f;

    /// <summary>Longer steps would make the spring fly apart.</summary>
    private const float LongestStep = 1 / 50f;

    private Vector2 speed;

    public Vector2 Place { get; private set; }

    public void Follow(Vector2 target, bool isHeld, float seconds)
    {
        if (isHeld || (Vector2.Distance(Place, target) < AtRest && speed.Length() < AtRest * damping))
        {
            (Place, speed) = (target, Vector2.Zero);
            return;
        }

        var step = MathF.Min(seconds, LongestStep);
        speed += (Stiffness * (target - Place) - damping * speed) * step;
        Place += speed * step;
    }
}
