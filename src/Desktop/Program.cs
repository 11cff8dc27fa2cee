using Desktop.Workbench;
using Engine.Files;
using Engine.Objects;
using Engine.Platform;
using Engine.Windows;
using Pivra;

var isForDevelopers = args.Contains("--dev");

using var system = new WindowSystem();
var world = new World(new WorldSetup
{
    Folders = Folders.OfUser("Pivra"),
    Platform = new PlatformIdentity { IsDebugBuild = isForDevelopers },
    Resources = AppResources.Load(),
});
App.Start(world);
if (isForDevelopers)
{
    FrameworkScene.Open(world);
}
else
{
    world.Scenes.Register(WorkbenchScene.Name, WorkbenchScene.Build);
    world.Scenes.LoadSingle(WorkbenchScene.Name);
}

var loop = new WindowLoop(system);
loop.Add(new WorldWindow(system, world, "Pivra", 1280, 800));
loop.Run();
