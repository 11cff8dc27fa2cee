using Engine.Objects;
using Modules.Common.Manager;
using Pivra;
using Programming;
using StandIns.Archives;

namespace Tool;

/// <summary>The app with its coding component, without a window.</summary>
internal sealed class RunningApp : IDisposable
{
    private readonly AppManagers managers;

    /// <param name="prepare">For what the coding component must find when it starts.</param>
    /// <param name="world">One on the machine's clock, unless another is given.</param>
    public RunningApp(Action<World>? prepare = null, World? world = null)
    {
        World = world ?? new World(new WorldSetup { Resources = AppResources.Load() });
        App.Start(World, AppResources.ListBlueprints());
        ArchiveUtil.Register(World.Platform.NativeClasses);
        prepare?.Invoke(World);
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        RenderManager.Instance!.ToggleCanvases(true);
        managers = World.FindComponent<AppManagers>()!;
    }

    public World World { get; }

    public void Dispose()
    {
        managers.Dispose();
        App.End();
        World.Dispose();
    }
}
