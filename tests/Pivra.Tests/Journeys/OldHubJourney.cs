using Desktop;
using Engine.Objects;
using Halix;
using StandIns.Hubs;

namespace Pivra.Tests.Journeys;

public sealed class OldHubJourney : JourneyTest
{
    public OldHubJourney()
    {
        Hub.InstallOldFirmware();
        Child.Choose(ModelType.GettingStarted);
        Child.Tap("Activity 111");
        Child.Build();
        Hub.SwitchOn();
    }

    [Fact]
    public void An_old_hub_is_updated_and_then_runs_a_program()
    {
        Assert.True(Hub.State.Firmware < Hub.Model.Firmware);
        Child.Tap("Firmware/Update", "Way back/Back");
        Whole.Until(() => Hub.State.Firmware == Hub.Model.Firmware, seconds: 60);
        Assert.True(Whole.IsAt(EScene.CodeCanvas), "The back button has broken off the update.");

        Child.Connect();
        Drive();
    }

    [Fact]
    public void Nobody_has_to_wait_for_an_updated_hub_that_is_out_of_reach()
    {
        Child.Tap("Firmware/Update");
        Whole.Until(() => Hub.State.Firmware == Hub.Model.Firmware && !Hub.IsConnected, seconds: 60);
        Hub.State.Radio.IsOutOfReach = true;
        var lost = World.Clock.Time;
        Child.LeaveCanvas();
        Child.Tap("Activity 111");
        Child.LeaveCanvas();
        Assert.InRange(World.Clock.Time - lost, 0, 20);

        Child.Tap("Activity 111");
        Hub.State.Radio.IsOutOfReach = false;
        Child.Connect();
        Drive();
    }

    private void Drive()
    {
        Assert.False(Turns(Socket.A, within: 1));
        var follower = new HandFollower(Whole);
        follower.PlayUntil(() => Hub.State.Motors[Socket.A].Speed != 0);
        Assert.NotEmpty(follower.Followed);
    }
}
