using Desktop.Workbench;
using Engine.Files;
using Engine.Objects;
using Engine.Windows;
using Pivra;

using var system = new WindowSystem();
var world = new World(new WorldSetup
{
    Folders = Folders.OfUser("Pivra"),
    Resources = AppResources.Load(),
});
world.Scenes.Register(WorkbenchScene.Name, WorkbenchScene.Build);
world.Scenes.LoadSingle(WorkbenchScene.Name);

var loop = new WindowLoop(system);
loop.Add(new WorldWindow(system, world, "Pivra", 1280, 800));
loop.Run();
