/*
 * Builds the creative canvas on its own panel canvas: a board, two curtains at the sides, and a
 * projects view with the template area inside its content. When it is shown, the root fades while
 * the projects slide up and the curtains come in from their sides.
 */
using Cardboard;

namespace Halix;

/// <summary>The board behind the curtain that the child has opened in the lobby.</summary>
public static class CreativeCanvasPanelBuilder
{
    private const float CurtainWidth = 112;

    public static UICreativeCanvasPanel Build(World world)
    {
        var root = world.PanelCanvas("Creative canvas", CanvasOrder.Panels).Place("CreativeCanvas").Stretch();
        root.Area("Ground", Paints.Board).Tiled("Grain");
        var left = Curtain(root).AlongLeft(CurtainWidth);
        // The pivot goes to the middle first, so that mirroring turns the curtain over in its
        // place.
        var right = Curtain(root).AlongRight(CurtainWidth).PivotAt(0.5f, 0.5f).Mirrored();

        // Set inside the callback, which has to run before ProjectsViewBuilder.Build returns, as
        // the panel takes it below.
        TemplateContentController templates = null!;
        var projects = ProjectsViewBuilder.Build(root, content =>
        {
            templates = TemplateAreaBuilder.Build(content);
            return templates.Place("Own").AlongBottom(height: 0).HeldAt(0.5f, 1);
        });

        return root.Panel<UICreativeCanvasPanel>(panel => (panel.TemplateContentController, panel.ProjectsView, panel.Content) = (templates, projects, projects.ScrollRect.Content!))
            .ShownBy(root.Fade(), projects.Slide(fromY: -160, seconds: Motions.Slow), left.Slide(fromX: -CurtainWidth, seconds: Motions.Slow), right.Slide(fromX: CurtainWidth, seconds: Motions.Slow));
    }

    private static Image Curtain(RectTransform root)
    {
        var curtain = root.Picture("Projects/Curtain");
        curtain.KeepsAspect = false;
        return curtain;
    }
}
