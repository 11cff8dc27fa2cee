/*
 * Builds the title's canvas and the clip that clears it away. Build puts up the doors, the sign
 * and the stage with its models and loading bar, then adds an animator that rests in the closed
 * state until the Open trigger starts the clip from Opening. UITitlePanel is given the bar, the
 * animator and the trigger's name. The clip finds its targets by name, such as "Left door" or
 * "Stage/Cat", so an object renamed in a build method must be renamed there too.
 */
using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>A little stage: the models stand before two painted doors, under the app's name. The doors slide apart, and all else gets out of the way.</summary>
internal static class TitleTemplate
{
    /// <summary>
    /// Names both the trigger and the state it leads to, and is handed to the panel, so that all
    /// three agree.
    /// </summary>
    private const string Open = "Open";
    private const float GateSeconds = 0.95f;
    private const float StageHeight = 132;

    /// <summary>From the back to the front. The pictures have room for their shadows at the right.</summary>
    private static readonly (ModelType Model, float X, float Width, float Height)[] Cast =
    [
        (ModelType.Guitar, -505, 186, 310),
        (ModelType.Factory, 500, 272, 285),
        (ModelType.Cat, -270, 287, 300),
        (ModelType.Vehicle, 275, 277, 315),
        (ModelType.Halixo, 14, 338, 400),
    ];

    public static void Build(World world)
    {
        var title = world.PanelCanvas("Title", CanvasOrder.Title).Area("Panel", Color.Clear).TakingHits();
        BuildDoor(title, "Left door", side: -1);
        BuildDoor(title, "Right door", side: 1);
        BuildSign(title);
        var bar = BuildStage(title);
        title.Add<ParticleBurst>("Stars", stars =>
        {
            (stars.Sprite, stars.Color) = (world.Sprite("Shell/Title/Star"), Paints.Yellow);
            (stars.Count, stars.Size, stars.Speed, stars.Lifetime) = (26, 34, 520, 0.7f);
        }).Center(width: 20, height: 420).PassingHits();

        var gate = title.Animated(new AnimatorPlan()
            .Takes(ParameterKind.Trigger, Open)
            .State(UITitlePanel.ClosedState)
            .State(Open, Opening())
            .Go(UITitlePanel.ClosedState, Open, Condition.Is(Open)));
        title.Panel<UITitlePanel>(panel => (panel.LoadingBar, panel.GateAnimator, panel.OpenTrigger) = (bar, gate, Open));
    }

    /// <param name="side">-1 for the left one.</param>
    private static void BuildDoor(Component title, string name, int side)
    {
        // Shares of the title's width: side -1 gives 0 to 0.5 and side 1 gives 0.5 to 1, so the
        // closed doors meet in the middle.
        var door = title.Place(name).Spanning(fromX: (1 + side) / 4f, toX: (3 + side) / 4f);
        door.Shadow();
        var paint = door.Picture("Shell/Title/Door").Stretch();
        paint.KeepsAspect = false;
        paint.Picture("Shell/Title/Bunting").TopLeft();
        if (side > 0)
            paint.Mirrored();
        door.Tiled("Grain");

        door.Picture("Shell/Title/Cloud", width: side < 0 ? 190 : 160).Center(x: side * 190, y: side < 0 ? 88 : 104);
        door.Picture("Shell/Title/Cloud", width: 104).Center(x: side * -14, y: side < 0 ? 56 : 66);
    }

    private static void BuildSign(Component title)
    {
        var hanger = title.Place("Sign").Top(width: 960, height: 260);
        foreach (var x in (ReadOnlySpan<float>)[-360, 360])
            hanger.Area("String", Paints.Paper).Top(x: x, width: 4, height: 80);

        var sign = hanger.Board("Board").Top(top: 56, width: 960, height: 208);
        sign.Paper("Paper").Stretch(left: 16, right: 16, top: 14, bottom: 14 + Sizes.Cut);
        sign.Tape().Top(top: -12, x: -360).Turned(-4);
        sign.Tape().Top(top: -12, x: 360);
        // Turns a distance from the upper edge into one from the hanger's middle: 260 / 2 - 146 =
        // -16, so the strip sits 16 below it.
        new LogoStrip(hanger).Root.Center(y: hanger.Height / 2 - LogoStrip.OnSign);
    }

    private static UILoadingBar BuildStage(Component title)
    {
        var stage = title.Place("Stage").AlongBottom(height: 540);
        var floor = stage.Place("Floor").AlongBottom(height: StageHeight + 40);
        floor.Area("Top", Paints.Table);
        floor.Tiled("Grain");
        floor.Area("Edge", Paints.Cut).AlongTop(height: 4);
        foreach (var (index, (model, x, width, height)) in Cast.Index())
        {
            // Hidden until TitleFigure has a portrait to show. The object's name is part of the
            // path that Opening uses, and 82 is the height its hop starts from and returns to.
            var picture = stage.Picture(model.ToString(), sprite: null).Bottom(bottom: 82, x: x, width: width, height: height).PassingHits();
            (picture.Enabled, picture.KeepsAspect) = (false, true);
            var arrival = picture.Pop(from: 0);
            // The frontmost model waits least: of the five, the first listed has a delay of 0.2 s
            // and the last one of 0.04 s.
            arrival.Delay = 0.04f * (Cast.Length - index);
            picture.With<TitleFigure>(figure => (figure.Model, figure.Picture, figure.Arrival) = (model, picture, arrival));
        }

        var front = stage.Board("Front").AlongBottom(height: 100, bottom: -18, left: -20, right: -20);
        front.Patch("Paint", Paints.Blue).Stretch(top: 9);
        var bar = front.LoadingBar("Bar", Paints.Yellow).Top(top: 27, width: 560, height: 36);
        foreach (var side in (int[])[-1, 1])
        {
            var gear = front.Picture("Shell/Title/Gear", width: 60).Center(x: side * 324, y: 5);
            // The gears turn against each other, once in 4 s: at 5 s the left one stands at 90
            // degrees and the right one at -90. Taking the remainder before the cast to float
            // keeps the angle precise however long the app runs.
            gear.Following(() => gear.Turned((float)(gear.World.Clock.Time * side * -90 % 360)));
        }

        // Other builds get no texts for progress and content, so the bar's two text properties are
        // left unset here.
        if (!title.World.Platform.IsDebugBuild)
            return bar;

        bar.ProgressText = front.Text("Progress", "", Letters.Small.Right.In(Color.White)).Top(top: 14, x: -495, width: 260, height: 56);
        bar.ContentText = front.Text("Content", "", Letters.Small.In(Color.White)).Top(top: 14, x: 495, width: 260, height: 56);
        return bar;
    }

    /// <summary>
    /// The curves of the doors, sign and stage give shares, 0 at rest and 1 for fully moved. The
    /// doors end at 1.06 of their width, a little past the edge, and the lobby's music begins at
    /// 0.87 s, just before the clip ends at 0.95 s.
    /// </summary>
    private static Clip Opening()
    {
        // The doors stick for a moment before they give way.
        var apart = new Curve(new CurveKey(0, 0), new CurveKey(0.08f, 0.02f), new CurveKey(0.24f, 0.012f), new CurveKey(GateSeconds, 1.06f, InSlope: 1.6f));
        // Dips to -0.05 before it goes. That draws the sign, 260 high, down by 15 before it leaves
        // upwards by 300. The stage cuts the dip off with Max, or it would rise 27 from the bottom
        // edge.
        var away = new Curve(new CurveKey(0.2f, 0), new CurveKey(0.42f, -0.05f), new CurveKey(0.82f, 1, InSlope: 4.5f));
        var clip = new Clip(GateSeconds)
            .Move<RectTransform>("X", apart, static (door, share) => door.AnchoredPosition = new Vector2(-share * door.Width, 0), "Left door")
            .Move<RectTransform>("X", apart, static (door, share) => door.AnchoredPosition = new Vector2(share * door.Width, 0), "Right door")
            .Move<RectTransform>("Y", away, static (sign, share) => sign.AnchoredPosition = new Vector2(0, share * (sign.Height + 40)), "Sign")
            .Move<RectTransform>("Y", away, static (stage, share) => stage.AnchoredPosition = new Vector2(0, -MathF.Max(0, share) * stage.Height), "Stage")
            .Call<UITitlePanel>(0, static _ => UITitlePanel.PlayGateSFX(EAudioClip.GateInitial))
            .Call<UITitlePanel>(0.2f, static _ => UITitlePanel.PlayGateSFX(EAudioClip.GateRattle))
            .Call<UITitlePanel>(0.3f, static _ => UITitlePanel.PlayGateSFX(EAudioClip.GateSmokeFizzle))
            .Call<ParticleBurst>(0.3f, static stars => stars.Play(), "Stars")
            .Call<UITitlePanel>(0.72f, static _ => UITitlePanel.PlayGateSFX(EAudioClip.GateFinish))
            .Call<UITitlePanel>(0.87f, static _ => UITitlePanel.PlayLobbyMusic());
        foreach (var (index, (model, _, _, _)) in Cast.Index())
        {
            // The frontmost model starts at 0 and the one at the back at 0.12 s, so the last hop
            // ends at 0.46 s, within the clip.
            var start = 0.03f * (Cast.Length - 1 - index);
            var hop = new Curve(new CurveKey(start, 82, OutSlope: 400), new CurveKey(start + 0.17f, 116), new CurveKey(start + 0.34f, 82, InSlope: -400));
            clip.Call<TitleFigure>(start, static figure => figure.Cheer(), $"Stage/{model}")
                .Move<RectTransform>("Y", hop, static (figure, y) => figure.AnchoredPosition = figure.AnchoredPosition with { Y = y }, $"Stage/{model}");
        }

        return clip;
    }
}
