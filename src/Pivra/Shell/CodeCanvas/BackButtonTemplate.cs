using Cardboard;

namespace Halix;

internal static class BackButtonTemplate
{
    public static void Build(World world)
    {
        var corner = world.PanelCanvas("Way back", CanvasOrder.Panels).Place("Corner").TopLeft(left: Sizes.Gap, top: Sizes.Gap, width: 320, height: Sizes.Button);
        var waving = corner.Place("Waving").Left(width: Sizes.Button, height: Sizes.Button).PivotAt(0.5f, 0.5f);
        var button = waving.ShellButton("Back", Sign.Back).Center().Sounding(EAudioClip.ButtonBack);
        corner.Panel<CCBackButton>(panel =>
        {
            panel.Button = button;
            panel.ProjectIllustration = ProjectIllustrationBuilder.Build(corner).Left(left: Sizes.Button + Sizes.Gap, y: -2);
            panel.IndicatorModifiers = waving.Beckoning();
        }).ShownBy(corner.Slide(fromY: 2 * Sizes.Button));
    }
}
