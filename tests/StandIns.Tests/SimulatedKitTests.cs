using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.Tests;

public sealed class SimulatedKitTests
{
    [Fact]
    public void An_unattended_hub_is_whole_and_in_reach_and_comes_on_again()
    {
        using var world = TestWorld.Create();
        var kit = new SimulatedKit(world);

        kit.LeaveUnattended();
        kit.Hub.SwitchOff();
        world.Step();

        Assert.Equal((true, IoType.TachoMotor), (kit.Hub.IsOn, kit.Hub.FindPlugged(Socket.D)));
        Assert.Equal([kit.Hub], kit.Plugin.Peripherals);
    }
}
