using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>The splash has only the block with the face. Then the letters snap on to it, and the name rises to its place on the title's sign.</summary>
internal static class LogoScreenTemplate
{
    private const float ExitSeconds = 0.3f;

    public static void BuildSplash(World world)
    {
        var canvas = world.Canvas("Splash", CanvasOrder.Title);
        BuildGround(canvas);
        var face = LogoStrip.BuildFace(canvas).Center();
        var pop = face.Pop(from: 0.6f, seconds: 0.6f);
        (pop.Curve, pop.PlayOnAwake) = (Easing.Elastic, true);
    }

    public static UILoadingScreen Build(RectTransform home)
    {
        var screen = home.With<UILoadingScreen>();
        var ground = BuildGround(home);

        // Its upper edge is the screen's and its lower one the screen's middle, so that the way up fits any screen.
        var rail = home.Place("Rail").Spanning(fromY: 0.5f);
        var logo = new LogoStrip(rail);
        var rise = logo.Root.With<Rising>(made => (made.Duration, made.Curve, made.From, made.To) = (ExitSeconds, Easing.InOut, 0, 1));
        screen.ExitModifiers = [rise, ground.With<UICanvasGroupModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (1, 0, ExitSeconds, Easing.InOut))];

        screen.EnterModifiers.Add(logo.Face.Slide(fromX: -LogoStrip.FaceX, seconds: 0.22f));
        foreach (var (index, letter) in logo.Letters.Index())
        {
            var (slide, pop) = (letter.Slide(fromX: 90, fromY: 30, seconds: 0.2f), letter.Pop(from: 0, seconds: 0.2f));
            slide.Delay = pop.Delay = 0.08f + 0.05f * index;
            screen.EnterModifiers.AddRange([slide, pop]);
        }

        return screen;
    }

    private static Image BuildGround(Component parent)
    {
        var ground = parent.Area("Ground", Paints.Paper).TakingHits();
        ground.Tiled("Shell/Backdrop/Paper");
        return ground;
    }

    /// <summary>From the lower edge of its parent to where the title's sign hangs.</summary>
    private sealed class Rising : NumberModifier
    {
        protected override void Write(float value) => Object.Place().HungAt(0.5f, value).AnchoredPosition = new Vector2(0, -LogoStrip.OnSign * value);
    }
}
