using System.Numerics;
using Cardboard;
using Pivra.Connection;

namespace Halix;

/// <summary>The two big round buttons at the right edge: stop in the corner, and play below it.</summary>
public static class PlayControls
{
    public const float Size = HostCorner.ControlSize;

    /// <summary>How far down from the upper edge of the screen they reach.</summary>
    public const float Depth = Top + Size;

    private const float Top = Sizes.Gap + Size;
    private const float Travel = 6;

    /// <param name="panel">Reaches the screen's upper right corner. It calls the controls' <c>Init</c>.</param>
    public static (StartControl Start, StopControl Stop) Build(Component panel)
    {
        var corner = panel.Place("Stop control").TopRight(right: Sizes.Gap, top: Sizes.Tight, width: Size, height: Size).PivotAt(0.5f, 0.5f);
        var stop = Control<StopControl>(corner, "Stop", out var stopLight);
        (stop.StopLight, stop.BeckoningModifiers) = (stopLight, corner.Beckoning());

        var sled = panel.Place("Play control").TopRight(right: Sizes.Gap, top: Top, width: Size, height: Size);
        var home = sled.AnchoredPosition;
        sled.With<UITranslateModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (home, home + new Vector2(Size + Sizes.Wide, 0), Motions.Usual, Easing.Anticipate));
        var start = Control<StartControl>(sled, "Play", out var startLight);
        start.StartLight = startLight;
        return (start, stop);
    }

    private static T Control<T>(RectTransform place, string name, out EngineObject light) where T : BaseControl, new()
    {
        var socket = place.Picture("Shell/Controls/Socket").Stretch();
        var control = socket.Area(name, Color.Clear).TakingHits();
        var cap = control.Picture($"Shell/Controls/{name}").Named("Cap").Stretch().PassingHits();
        light = cap.Picture($"Shell/Controls/{name}Light").Named("Light").Stretch().PassingHits().Inactive().Object;
        return control.With<T>(made =>
        {
            made.VisualApperance = cap;
            (made.OnSprite, made.DisabledSprite) = (cap.Sprite!, place.World.Sprite($"Shell/Controls/{name}Off"));
            made.BtnPress = cap.With<UITranslateModifier>(press => (press.To, press.Duration, press.Curve) = (new Vector2(0, -Travel), 0.06f, Easing.Out));
        });
    }
}
