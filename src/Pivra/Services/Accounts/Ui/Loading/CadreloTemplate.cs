/*
 * Builds the loading animation: bricks that turn on a round plate, which fades and pops in when it
 * appears.
 */
using Cardboard;

namespace Kivo.Core.UI.Cadrelo;

internal static class CadreloTemplate
{
    private const float PlateSize = 136;
    private const double DegreesASecond = -200;

    public static void Build(EngineObject home)
    {
        var root = home.Place().OutOfLine();
        root.With<CanvasGroup>();
        root.With<AspectFitter>(fitter => fitter.Mode = AspectMode.FitInParent);
        root.Animated(Plans.Appearing(Motions.Slow, Motions.Fade(), Motions.Pop("Plate")));

        var plate = root.Place("Plate").Center(width: PlateSize, height: PlateSize);
        plate.Picture("Disc", PlateSize + 8).Center(y: -3).Tinted(Paints.Cut);
        plate.Picture("Disc", PlateSize).Center().Tinted(Paints.Paper);
        var bricks = plate.Picture("Kivo/Ui/Bricks").Center();
        // The unscaled clock keeps the bricks turning while game time stands still. After 2
        // seconds the angle is -400 % 360 = -40 degrees, and a full turn takes 1.8 seconds. The
        // remainder is taken as a double, before the cast, so long sessions cost no precision.
        bricks.Following(() => bricks.Turned((float)(bricks.World.Clock.UnscaledTime * DegreesASecond % 360)));
        root.With<Cadrelo>(made => (made.Image, made.DefaultColor) = (bricks, Paints.Blue));
    }
}
