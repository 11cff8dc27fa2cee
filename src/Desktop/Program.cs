using Desktop.Samples;
using Desktop.Workbench;
using Engine.Files;
using Engine.Objects;
using Engine.Platform;
using Engine.Windows;
using Pivra;
using StandIns;
using StandIns.HubWindow;

var isForDevelopers = args.Contains("--dev");

using var system = new WindowSystem();
var world = new World(new WorldSetup
{
    Folders = Folders.OfUser("Pivra"),
    Platform = new PlatformIdentity { IsDebugBuild = isForDevelopers },
    Resources = AppResources.Load(),
});
App.Start(world);
var kit = new SimulatedKit(world);
if (isForDevelopers)
{
    FrameworkScene.Open(world);
}
else if (args.Contains("--workbench"))
{
    world.Scenes.Register(WorkbenchScene.Name, WorkbenchScene.Build);
    world.Scenes.LoadSingle(WorkbenchScene.Name);
}
else
{
    SampleScreen.Open(world);
}

const int width = 1280;
var loop = new WindowLoop(system);
var window = new WorldWindow(system, world, "Pivra", width, 800);
loop.Add(window);

if (args.Contains("--no-hub-window"))
{
    kit.SwitchOn();
}
else
{
    window.PlaceInRow(before: 0, after: HubScene.Width);
    kit.SwitchOnInWindow(system, loop, left: width);
}

loop.Run();
