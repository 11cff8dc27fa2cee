/*
 * Sets up a stepped world, starts the app in it, lets a HubTour do the work and ends the app
 * before the world is disposed.
 */
using Engine.Objects;
using Pivra;
using Tool.Hubs;

namespace Tool.Commands;

internal sealed class HubCommand : IToolCommand
{
    public string Name => "hub";

    public string Arguments => "";

    public string Summary => "connects to a simulated hub, runs a motor and shows what its sensors report";

    public int Run(string[] args)
    {
        using var world = World.CreateStepped();
        App.Start(world);
        new HubTour(world).Run();
        App.End();
        return 0;
    }
}
