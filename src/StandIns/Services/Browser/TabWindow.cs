using Cardboard;
using Engine.Objects;
using Engine.Windows;

namespace StandIns.Services.Browser;

/// <summary>Gives the tab a window over the app's for as long as it is open, and dims the app meanwhile.</summary>
public sealed class TabWindow(BrowserTab tab, WindowSystem system, WindowLoop loop, WorldWindow app)
{
    private static readonly WindowPlan Plan = new("Pivra: simulated browser", new(TabScene.Width, TabScene.Height), Least: new(300, 400));

    private WorldWindow? window;

    public void Follow() => tab.Changed += () =>
    {
        if (tab.Page is not null)
        {
            window ??= Open();
            return;
        }

        var open = window;
        window = null;
        open?.Close();
    };

    private WorldWindow Open()
    {
        var shade = app.World.Canvas("Under the tab", CanvasOrder.System);
        shade.Object.KeepAcrossScenes();
        shade.Shade();

        var world = new World();
        world.Display.Language = app.World.Display.Language;
        world.Build(() => TabScene.Build(world, tab));
        var opened = new WorldWindow(system, world, system.Arrange(Plan)[0], over: app);
        opened.Closed += () =>
        {
            if (!app.IsClosed)
                app.World.Destroy(shade.Object);
            if (window == opened)
                tab.Close();
        };
        loop.Add(opened);
        return opened;
    }
}
