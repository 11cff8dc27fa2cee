using Engine.Objects;
using Engine.Windows;

namespace StandIns.Services.Browser;

/// <summary>Gives the tab the app's place in the window for as long as it is open.</summary>
public sealed class TabPane(BrowserTab tab, WorldWindow window)
{
    private Pane? pane;

    public void Follow() => tab.Changed += () =>
    {
        if (tab.Page is not null)
        {
            pane ??= window.Cover(MakeWorld(), tab.Close);
            return;
        }

        pane?.Close();
        pane = null;
    };

    private World MakeWorld()
    {
        var world = new World();
        world.Display.Language = window.Panes[0].World.Display.Language;
        world.Build(() => TabScene.Build(world, tab));
        return world;
    }
}
