using Desktop;
using Engine.Objects;
using Engine.Platform;
using StandIns.Services.Browser;

namespace Pivra.Tests.Journeys;

/// <summary>The browser tab in the place of the app, which has no focus meanwhile. Whoever leaves it closes it.</summary>
internal sealed class TabVisit : IDisposable
{
    private readonly HeadlessApp app;

    public TabVisit(HeadlessApp app)
    {
        this.app = app;
        app.Until(() => IsOpen);
        app.World.RaiseFocus(false);
        World.Screen = new Screen(TabScene.Width, TabScene.Height, 96);
        World.Build(() => TabScene.Build(World, app.Services.Tab));
        Pass(frames: 10);
    }

    public World World { get; } = TestWorld.Create();

    public bool IsOpen => app.Services.Tab.Page is not null;

    /// <summary>In both worlds.</summary>
    public void Pass(int frames)
    {
        World.Step(frames);
        app.World.Step(frames);
    }

    public void Dispose()
    {
        app.Services.Tab.Close();
        World.Dispose();
        app.World.RaiseFocus(true);
    }
}
