using Cardboard;

namespace Halix;

public static class LobbySidePanelsBuilder
{
    /// <summary>The settings and the inbox at the right edge, and the videos at the left. Build the menus first: these step aside for them.</summary>
    public static SideDrawer Build(World world)
    {
        var drawer = world.PanelCanvas("Side panels", CanvasOrder.SidePanels).SideDrawer("Side", Sign.Gear, Sign.Inbox);
        SettingsBuilder.Build(drawer);
        PrePurchasePanelBuilder.Build(drawer);
        return drawer;
    }
}
