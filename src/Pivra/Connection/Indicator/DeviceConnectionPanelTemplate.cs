using Cardboard;

namespace Halix;

/// <summary>The hub on a tag beside the stop control: awake, asleep, or crossed out.</summary>
internal static class DeviceConnectionPanelTemplate
{
    private const float PulseSeconds = 0.9f;

    private static readonly SignalLook Signal = new();

    public static void Build(Canvas canvas)
    {
        var root = canvas.Place("Panel").Stretch();
        var (start, stop) = PlayControls.Build(root);
        var tag = root.Place("Hub indicator").TopRight(right: Sizes.Wide + PlayControls.Size, top: Sizes.Gap, width: 104, height: 80).PivotAt(0.5f, 0.5f).Pressable();
        tag.Paper("Tag").Stretch().Turned(-2).Tape(width: 48, height: 18);

        var lost = Symbol(tag, "Lost");
        var indicator = tag.With<UIConnectionIndicator>(made =>
        {
            made.Connected = Pulsing(Symbol(tag, "Awake"));
            made.Disconnected = new IndicatorSymbol(lost);
            made.Disabled = new IndicatorSymbol(Symbol(tag, "Asleep"));
            made.PlayButtonConnected = Pulsing(Badge(start));
            made.StopButtonConnected = Pulsing(Badge(stop));
            made.FailedModifier = Life(lost, from: 1, to: 0, isLooping: false);
            made.FailedColorModifier = Tint(lost, new Color(1, 0.45f, 0.4f), isLooping: false);
            made.OfflineColorModifier = Tint(lost, Paints.Yellow, isLooping: false);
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

    private static Image Symbol(Transform tag, string name) => Lit(tag.Picture($"Connection/Indicator/{name}").Inset(5));

    private static Image Badge(BaseControl control) => Lit(control.Picture("Connection/Indicator/Signal", width: 30).BottomLeft(left: -2));

    private static Image Lit(Image picture)
    {
        picture.Material = new Material(Signal);
        return picture.Inactive();
    }

    private static IndicatorSymbol Pulsing(Image picture) =>
        new(picture, Life(picture, from: 0, to: 1, isLooping: true), Tint(picture, Color.White.WithAlpha(0.8f), isLooping: true));

    private static UIMaterialPropertyModifier Life(Image picture, float from, float to, bool isLooping) => picture.With<UIMaterialPropertyModifier>(made =>
    {
        (made.Material, made.PropertyName, made.From, made.To) = (picture.Material, SignalLook.Scale, from, to);
        (made.Curve, made.Duration, made.IsLoopable, made.Iterations) = (Easing.ThereAndBack, PulseSeconds, isLooping, 2);
    });

    private static UIImageColorModifier Tint(Image picture, Color color, bool isLooping) => picture.With<UIImageColorModifier>(made =>
        (made.To, made.Curve, made.Duration, made.IsLoopable, made.Iterations) = (color, Easing.ThereAndBack, PulseSeconds, isLooping, 2));
}
