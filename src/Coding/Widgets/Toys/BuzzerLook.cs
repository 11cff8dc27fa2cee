using System.Numerics;

namespace Programming;

/// <summary>Keeps the cap down and the rays out for as long as the button is held.</summary>
[Needs(typeof(WidgetGrip))]
internal sealed class BuzzerLook : Component
{
    private const float Travel = 14;

    private readonly Wobble depth = new(damping: 18);

    [Authored]
    public Image Cap { get; set; } = null!;

    [Authored]
    public Image Rays { get; set; } = null!;

    protected override void OnLateUpdate()
    {
        var isHeld = GetComponent<WidgetGrip>()!.IsHeld;
        depth.Follow(isHeld ? Vector2.UnitY : Vector2.Zero, isHeld, World.Clock.UnscaledDelta);
        Cap.RectTransform.AnchoredPosition = -Travel * depth.Place;
        Rays.Color = Color.White.WithAlpha(isHeld ? 1 : 0);
    }
}
