/*
 * Late in each frame, the slider's value passes through a Wobble, whose place then positions the
 * handle and the light by their anchors. While the grip is held the handle matches the slider
 * exactly; after that it springs.
 */
using System.Numerics;

namespace Programming;

/// <summary>Moves the handle after the slider beside it, and lights the slot: green upwards, red downwards.</summary>
[Needs(typeof(WidgetGrip))]
internal sealed class LeverLook : Component
{
    private const float Middle = 0.5f;

    private static readonly Color Upwards = Color.FromHex("#6fd05a");
    private static readonly Color Downwards = Color.FromHex("#ff6b57");

    private readonly Wobble offset = new(damping: 30);

    [Authored]
    public RectTransform Handle { get; set; } = null!;

    [Authored]
    public Image Light { get; set; } = null!;

    protected override void OnLateUpdate()
    {
        var isHeld = GetComponent<WidgetGrip>()!.IsHeld;
        offset.Follow(new Vector2(0, GetComponent<Slider>()!.NormalizedValue - Middle), isHeld, World.Clock.UnscaledDelta);
        // The spring can swing past the ends, so the share is clamped to the slot.
        var share = Math.Clamp(Middle + offset.Place.Y, 0, 1);

        Handle.AnchorMin = Handle.AnchorMax = new Vector2(Middle, share);
        Handle.Scaled(isHeld ? 1.06f : 1);
        // Min and Max keep the lower anchor below the upper one on both sides: a share of 0.8
        // lights 0.5 to 0.8 in green, 0.2 lights 0.2 to 0.5 in red.
        Light.RectTransform.AnchorMin = new Vector2(0, MathF.Min(share, Middle));
        Light.RectTransform.AnchorMax = new Vector2(1, MathF.Max(share, Middle));
        Light.Color = share < Middle ? Downwards : Upwards;
    }
}
