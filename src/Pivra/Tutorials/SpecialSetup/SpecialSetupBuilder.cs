/*
 * Builds the board that shows how to set up a sensor, and hands its slide, picture, button and
 * list of setups to UISpecialSetupController. The carrier slides the board in, and a callback on
 * the canvas derives the shade and the visibility of both from the slide's progress, so the
 * controller needs to drive only the slide.
 */
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A board that rises from below, over a shade.</summary>
public static class SpecialSetupBuilder
{
    /// <summary>
    /// How far below its resting place the board starts, well over its height of 590.
    /// </summary>
    private const float Way = 1600;

    /// <summary>It is no panel: its button answers also while the connection flow has the panels' input switched off.</summary>
    public static void Build(World world)
    {
        var canvas = world.Canvas("SpecialSetupCanvas", CanvasOrder.SidePanels);
        var shade = canvas.Shade();
        var carrier = canvas.Place("SpecialSetup").Center(width: 760, height: 590);
        var board = carrier.Board("Board").Stretch();
        var paper = board.Paper("Paper").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 44, bottom: 136);
        board.TapedHeading("").Saying("SpecialSetup.Heading");
        var slide = carrier.Slide(fromY: -Way, seconds: Motions.Slow);
        slide.Curve = Motions.Arriving;

        carrier.With<UISpecialSetupController>(made =>
        {
            made.TranslateModifier = slide;
            made.Image = paper.Picture("Picture", sprite: null).Inset(Sizes.Wide);
            made.Button = board.ShellButton("Done", Sign.Tick, Paints.Green).Bottom(bottom: 30, width: 160, height: Sizes.LargeButton);
            // A further setup needs an entry here and a picture named after its enum value.
            made.Setups = [Listed(ESetupIllustration.VoskerSensorUp), Listed(ESetupIllustration.VoskerSensorDown)];
        });
        canvas.Following(() =>
        {
            // At a CurrentTime of 0.5 the shade has half its usual alpha.
            shade.Color = Paints.Shade.WithAlpha(Paints.Shade.A * slide.CurrentTime);
            // At 0 shade and board are switched off, so that the invisible shade doesn't lie over
            // the screen.
            shade.Object.SetActive(slide.CurrentTime > 0);
            board.Object.SetActive(slide.CurrentTime > 0);
        });

        // VoskerSensorUp, for example, gets the picture "SpecialSetups/VoskerSensorUp".
        SpecialSetup Listed(ESetupIllustration setup) => new(setup, world.Sprite($"SpecialSetups/{setup}"));
    }
}
