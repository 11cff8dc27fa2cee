using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Engine.Windows;

using var system = new WindowSystem();
var world = new World();
world.CreateObject("Camera").AddComponent<Camera>().ClearColor = Color.FromHex("#c8a878");

var loop = new WindowLoop(system);
loop.Add(new WorldWindow(system, world, "Pivra", 1280, 800));
loop.Run();
