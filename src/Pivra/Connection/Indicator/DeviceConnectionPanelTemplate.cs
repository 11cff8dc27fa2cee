/*
 * Builds the panel in code: the start and stop controls, the tag with the hub's picture beside
 * them, and a small signal badge on each control. Each picture gets a material and modifiers of
 * its own, which UIConnectionIndicator plays and resets by status. Build works from the inside
 * out, as the indicator needs the pictures and the panel needs the indicator; the controls are
 * given their panel last, once it exists.
 */
using Cardboard;

namespace Halix;

/// <summary>The hub on a tag beside the stop control: awake, asleep, or crossed out.</summary>
internal static class DeviceConnectionPanelTemplate
{
    private const string Pictures = "Connection/Indicator/";
    private const float PulseSeconds = 0.9f;

    private static readonly SignalLook Signal = new();

    public static void Build(Canvas canvas)
    {
        var root = canvas.Place("Panel").Stretch();
        var (start, stop) = PlayControls.Build(root);
        var tag = root.Place("Hub indicator").TopRight(right: Sizes.Wide + PlayControls.Size, top: Sizes.Gap, width: 104, height: 80).PivotAt(0.5f, 0.5f).Pressable();
        tag.Paper("Tag").Stretch().Turned(-2).Tape(width: 48, height: 18);

        var hub = Lit(tag.Picture(Pictures + "Asleep").Inset(5).Named("Hub"));
        var indicator = tag.With<UIConnectionIndicator>(made =>
        {
            (made.Hub, made.Awake, made.Lost, made.Asleep) = (Pulsing(hub), tag.World.Sprite(Pictures + "Awake"), tag.World.Sprite(Pictures + "Lost"), hub.Sprite!);
            (made.PlayButton, made.StopButton) = (Pulsing(Badge(start)), Pulsing(Badge(stop)));
            // The indicator draws a lost hub at scale 1, so this starts from the picture's own
            // colours, fades towards grey and returns, without looping.
            made.FailedModifier = Life(hub, from: 1, to: 0, isLooping: false);
            made.FailedColorModifier = Tint(hub, new Color(1, 0.45f, 0.4f), isLooping: false);
            made.OfflineColorModifier = Tint(hub, Paints.Yellow, isLooping: false);
        });

        tag.With<SingleStep>();
        var panel = root.Panel<DeviceConnectionPanel>(made =>
        {
            (made.StartExecutionButton, made.StopExecutionButton) = (start, stop);
            made.AdvConnectionButton = tag.With<Button>().Sounding();
            made.ConnectionIndicator = indicator;
        }).VisibleAtStart();
        start.DeviceConnectionPanel = stop.DeviceConnectionPanel = panel;
    }

    private static Image Badge(BaseControl control) => Lit(control.Picture(Pictures + "Signal", width: 30).BottomLeft(left: -2));

    private static Image Lit(Image picture)
    {
        // Each picture needs its own material, since the scale is set on it: with a shared one,
        // greying the hub would grey both badges too. The pictures stay hidden until the indicator
        // draws them.
        picture.Material = new Material(Signal);
        return picture.Inactive();
    }

    private static IndicatorSymbol Pulsing(Image picture) =>
        new(picture, Life(picture, from: 0, to: 1, isLooping: true), Tint(picture, Color.White.WithAlpha(0.8f), isLooping: true));

    /// <summary>
    /// Takes the picture's material as it is now, so Lit must have run before; a material set later
    /// would leave this driving the old one.
    /// </summary>
    private static UIMaterialPropertyModifier Life(Image picture, float from, float to, bool isLooping) => picture.With<UIMaterialPropertyModifier>(made =>
    {
        (made.Material, made.PropertyName, made.From, made.To) = (picture.Material, SignalLook.Scale, from, to);
        (made.Curve, made.Duration, made.IsLoopable, made.Iterations) = (Easing.ThereAndBack, PulseSeconds, isLooping, 2);
    });

    private static UIImageColorModifier Tint(Image picture, Color color, bool isLooping) => picture.With<UIImageColorModifier>(made =>
        (made.To, made.Curve, made.Duration, made.IsLoopable, made.Iterations) = (color, Easing.ThereAndBack, PulseSeconds, isLooping, 2));
}
