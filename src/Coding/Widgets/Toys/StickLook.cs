using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>Leans the stick as the joystick beside it says, and lights the arrows that it leans towards.</summary>
internal sealed class StickLook : Component
{
    private static readonly Color Unlit = Paints.Paper.WithAlpha(0.75f);

    private readonly Wobble lean = new(damping: 14);

    /// <summary>What leans, and how far at most.</summary>
    public List<(RectTransform Part, float Reach)> Parts { get; } = [];

    public List<(Image Arrow, Vector2 Way)> Arrows { get; } = [];

    protected override void OnLateUpdate()
    {
        var deflection = GetComponent<Joystick>()!.Deflection;
        lean.Follow(deflection, GetComponent<WidgetGrip>()!.IsHeld, World.Clock.UnscaledDelta);
        foreach (var (part, reach) in Parts)
            part.AnchoredPosition = lean.Place * reach;
        foreach (var (arrow, way) in Arrows)
            arrow.Color = Vector2.Dot(deflection, way) > 0.2f ? Paints.Yellow : Unlit;
    }
}
