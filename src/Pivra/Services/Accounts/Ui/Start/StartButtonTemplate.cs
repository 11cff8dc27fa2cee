/*
 * Builds a centred, pressable picture and hands it with its Button to StartButton, whose Show
 * later moves it to a corner.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class StartButtonTemplate
{
    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.Panels);
        var picture = canvas.Picture("Kivo/Ui/StartBadge", Sizes.LargeButton).Named("Start").Center().Pressable();
        canvas.With<StartButton>(start => (start.Image, start.Button) = (picture, picture.With<Button>()));
    }
}
