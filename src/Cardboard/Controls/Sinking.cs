using System.Numerics;
using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>
/// Lets a thing go down while the control beside it is pressed, spring back, and come up a little to meet the pointer.
/// </summary>
public sealed class Sinking : UiComponent
{
    private const float Hovered = -0.35f;
    private const float Seconds = 0.15f;

    /// <summary>1 is all the way down, 0 at rest; below that it is lifted.</summary>
    public float Depth { get; private set; }

    /// <summary>Holds it down by so much, for an animator or a behaviour that is no <see cref="Selectable"/>.</summary>
    public float Push { get; set; }

    /// <summary>What shrinks with it, if anything.</summary>
    [Authored]
    public Transform? Shrinking { get; set; }

    [Authored]
    public float ShrinksBy { get; set; } = 0.06f;

    protected override void OnDisabled() => Show(Push = 0);

    protected override void OnUpdate()
    {
        var wanted = GetComponent<Selectable>()?.State switch
        {
            ControlState.Pressed => 1,
            _ when Push != 0 => Push,
            ControlState.Hovered => Hovered,
            _ => 0,
        };

        // A press shows in its own frame; only the way back takes time.
        if (wanted != Depth)
            Show(wanted > Depth ? wanted : MathF.Max(wanted, Depth - World.Clock.UnscaledDelta / Seconds));
    }

    private void Show(float depth)
    {
        Depth = depth;
        if (Shrinking.IsAlive())
            Shrinking.LocalScale = new Vector3(1 - ShrinksBy * depth);
    }
}
