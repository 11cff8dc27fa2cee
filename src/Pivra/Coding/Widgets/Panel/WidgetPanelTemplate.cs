/*
 * Sets up the widget panel on a canvas at the palette's order and tells it where its prefabs are.
 */
using Cardboard;

namespace Programming;

internal static class WidgetPanelTemplate
{
    public const string WidgetsPath = "ZIB/Prefabs/UIBlockWidgets";

    public static void BuildCanvas(World world) =>
        world.Canvas(UIBlockWidgetPanel.CanvasName, CanvasOrder.Palette).With<UIBlockWidgetPanel>(panel => panel.MovingPanelWidgetsPrefabPath = WidgetsPath);
}
