/*
 * Builds the two pictures between which the screen switches: a full sheet with a zigzag across it,
 * and a pair of halves with toothed edges. They have to look the same while the halves are closed,
 * or the switch would show. DrawOn therefore decorates both, and Teeth sets the height of the
 * zigzag as well as that of the torn edges.
 */
using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>A blue sheet full of ideas, which tears along a zigzag.</summary>
internal static class CreativeCanvasScreenTemplate
{
    /// <summary>
    /// Half of it, 40, juts out beyond the edge of each half and the other 40 lies within it.
    /// </summary>
    private const float Teeth = 80;

    public static UILoadingScreen Build(RectTransform home)
    {
        var full = home.Area("Full", Paints.Blue).TakingHits();
        DrawOn(full.Place("Above").Spanning(fromY: 0.5f), "Above");
        DrawOn(full.Place("Below").Spanning(toY: 0.5f), "Below");
        Zigzag(full, "Dashes");
        var bolt = Zigzag(full, "Bolt");
        (bolt.Mode, bolt.Fill) = (ImageMode.Filled, new Fill(FillMethod.Horizontal, Amount: 0));

        // Clear, so that what is behind shows through the gap between the halves.
        var parted = home.Area("Parted", Color.Clear).TakingHits();
        return home.With<CreativeCanvasLoadingScreen>(screen =>
        {
            (screen.FullBackground, screen.PartedBackground) = (full.Object, parted.Object);
            screen.EnterCodeCanvas = screen.ExitCodeCanvas = EAudioClip.TransitionSwoosh;
            screen.EnterModifiers = [full.Fade(Motions.Quick)];
            screen.TraversingLightningModifiers = [bolt.With<Striking>(made => (made.To, made.Duration) = (1, 0.35f))];
            screen.PartingModifier = [BuildHalf(parted, "Below", direction: -1), BuildHalf(parted, "Above", direction: 1)];
        });
    }

    private static ShareSlide BuildHalf(Component parted, string name, int direction)
    {
        // Direction 1 gives the shares 0.5 to 1, the upper half; direction -1 gives 0 to 0.5, the
        // lower one.
        var half = parted.Place(name).Spanning(fromY: (1 + direction) / 4f, toY: (3 + direction) / 4f);
        // The paint stops 39 units short of the torn edge while the teeth reach 40 inwards, so
        // they overlap by 1 and leave no seam.
        half.Area("Paint", Paints.Blue).Stretch(top: direction < 0 ? Teeth / 2 - 1 : 0, bottom: direction > 0 ? Teeth / 2 - 1 : 0);
        var teeth = half.Picture("Shell/Loading/Teeth" + name);
        teeth.KeepsAspect = false;
        _ = direction > 0 ? teeth.AlongBottom(height: Teeth, bottom: -Teeth / 2) : teeth.AlongTop(height: Teeth, top: -Teeth / 2);
        DrawOn(half, name);
        // At 1.15 of its height the torn edge is 0.15 beyond the screen's. That also hides the 40
        // units of teeth if the half is at least 267 high.
        return half.With<ShareSlide>(made => (made.To, made.Duration, made.Curve) = (new Vector2(0, 1.15f * direction), 0.4f, Easing.In));
    }

    private static void DrawOn(RectTransform half, string name)
    {
        var isAbove = name == "Above";
        // Keeps the squares 40 units away from the middle line, out of the band of the teeth.
        half.Tiled("Shell/Loading/Squares").Stretch(top: isAbove ? 0 : Teeth / 2, bottom: isAbove ? Teeth / 2 : 0);
        half.Picture("Shell/Loading/Ideas" + name).Center(y: isAbove ? 10 : 30);
    }

    private static Image Zigzag(Component parent, string name)
    {
        var line = parent.Picture("Shell/Loading/" + name).Across(height: Teeth);
        line.KeepsAspect = false;
        return line;
    }

    /// <summary>
    /// Needs an Image on the same object. A reset writes through it too, so the bolt is empty
    /// before a forward play and full before a reverse one.
    /// </summary>
    private sealed class Striking : NumberModifier
    {
        protected override void Write(float value) => GetComponent<Image>()!.FillAmount = value;
    }
}
