/*
 * Steps share, from 0 for off to 1 for on, towards the toggle's state, and Show turns it into
 * alpha plus knob place or mark scale. Enabling and the first update jump there without animation.
 */
using System.Numerics;
using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>Moves a switch's knob, or grows a box's tick, as the toggle beside it goes on and off.</summary>
internal sealed class ToggleLook : UiComponent
{
    private float share;

    [Authored]
    public Graphic Mark { get; set; } = null!;

    [Authored]
    public RectTransform? Knob { get; set; }

    private float Wanted => GetComponent<Toggle>() is { IsOn: true } ? 1 : 0;

    protected override void OnEnabled() => Show(Wanted);

    protected override void OnFirstUpdate() => Show(Wanted);

    protected override void OnUpdate()
    {
        var step = World.Clock.UnscaledDelta / Motions.Quick;
        // Moves by one step at most without overshooting: share 0.9 with step 0.2 lands on 1.
        if (share != Wanted)
            Show(Math.Clamp(Wanted, share - step, share + step));
    }

    private void Show(float now)
    {
        share = now;
        Mark.Color = Mark.Color.WithAlpha(share);
        // Eases both ends: share 0.25 puts the knob at about 0.16.
        if (Knob != null)
            Knob.AnchorMin = Knob.AnchorMax = new Vector2(share * share * (3 - 2 * share), 0.5f);
        else
            Mark.Scaled(0.5f + share / 2);
    }
}
