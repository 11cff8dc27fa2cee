/*
 * Builds the product registration window from code, for whichever window and product type the
 * caller names. Below the heading come the finder, a drawn scan box with a moving beam, and a
 * sheet with instructions. A confirmation dialog is made beside them and stays hidden at first.
 * Build hands the parts to the window's component and leaves the window inactive.
 */
using Cardboard;
using Kivo.Core.Localization;
using Kivo.ProximityService;

namespace Kivo.Core.UI;

internal static class ProductRegistrationTemplate
{
    private const float SweepReach = 96;
    /// <summary>
    /// In radians a second, so the beam is back where it started after about 3.14 seconds.
    /// </summary>
    private const double SweepSpeed = 2;

    public static void Build<TWindow, TProduct>(EngineObject home)
        where TWindow : ProductRegistrationWindowBase<TProduct>, new()
        where TProduct : class
    {
        var frame = WindowFrame.Build(home, "registration.title", width: 680, height: 660);
        var column = frame.Board.Column(20, WindowFrame.BelowHeading);
        var finder = BuildFinder(column);
        var instructions = column.Paper("Instructions").Sized(height: 116).Text("Text", "", Letters.Heading.Centered).Inset(Sizes.Gap);

        home.AddComponent<TWindow>(window =>
        {
            (window.SafeAreaElement, window.CloseButton) = (frame.Room.GetComponent<SafeAreaElement>(), frame.Back);
            (window.ScanPage, window.Instructions) = (finder.With<ProximityServiceManager>(), instructions.With<Localize>());
            window.Canvas = home.AddComponent<Canvas>();
            window.ConfirmationPopup = BuildConfirmation(window.Child("Confirmation"));
        }).Inactive();
    }

    /// <summary>Where a camera's picture would show, a drawing tells what to look for.</summary>
    private static Image BuildFinder(RectTransform column)
    {
        var finder = column.Patch("Finder", Paints.Ink).GrowHigh();
        var box = finder.Picture("Kivo/Ui/ScanBox").Center();
        var beam = box.Sliced("Round").Named("Beam").Center(width: 236, height: 6).Tinted(Paints.Yellow).PassingHits();
        // The sine runs from -1 to 1, so the beam swings 96 units to either side of the middle. It
        // starts from y = 0 and first reaches 96 after about 0.79 seconds.
        beam.Following(() => beam.Center(x: 92, y: SweepReach * (float)Math.Sin(beam.World.Clock.UnscaledTime * SweepSpeed)));
        return finder;
    }

    private static Canvas BuildConfirmation(EngineObject home)
    {
        var dialog = home.Dialog(width: 480);
        dialog.Paper.Picture("Disc", width: 132).Tinted(Paints.Green).Picture(Sign.Tick, size: 80).Center().Tinted(Color.White);
        dialog.Paper.Term("registration.done", Letters.Heading.Centered);
        // The dialog only reports success, so it has no answers. Showing and hiding it is up to
        // the holder of the returned canvas.
        dialog.Answers.Inactive();
        // The board stays where the dialog put it, so BoardPath alone finds it.
        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath)));
        return home.AddComponent<Canvas>().Inactive();
    }
}
