using System.Numerics;

namespace Halix;

/// <summary>Moves a far thing slowly to the right, round and round. It goes in single steps, so that most frames have nothing to draw.</summary>
public sealed class Drifter : UiComponent
{
    [Authored]
    public float StartX { get; set; }

    [Authored]
    public float StepsPerSecond { get; set; } = 4;

    /// <summary>How far from the middle it leaves, and comes in again on the other side.</summary>
    [Authored]
    public float Reach { get; set; } = 2000;

    protected override void OnUpdate()
    {
        var x = (StartX + Reach + Math.Floor(World.Clock.Time * StepsPerSecond)) % (2 * Reach) - Reach;
        RectTransform.AnchoredPosition = new Vector2((float)x, RectTransform.AnchoredPosition.Y);
    }
}
