using Engine.Drawing;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.Tests.Hubs;

public sealed class HubMessageTests
{
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01", "Robo");
    private readonly HubLink link;

    public HubMessageTests() => link = new HubLink(hub);

    [Fact]
    public void A_hub_announces_what_hangs_on_its_ports() => Assert.Equal(
        [
            "0F 00 04 00 01 27 00 01 00 99 79 01 00 99 79",
            "0F 00 04 01 01 27 00 01 00 99 79 01 00 99 79",
            "0F 00 04 32 01 17 00 01 00 99 79 01 00 99 79",
            "0F 00 04 3A 01 28 00 01 00 99 79 01 00 99 79",
            "0F 00 04 33 01 14 00 01 00 99 79 01 00 99 79",
            "0F 00 04 34 01 15 00 01 00 99 79 01 00 99 79",
            "0F 00 04 35 01 42 00 01 00 99 79 01 00 99 79",
        ],
        link.Heard);

    [Theory]
    [InlineData("05 00 01 03 05", "09 00 01 03 06 24 02 00 10")]
    [InlineData("05 00 01 06 05", "06 00 01 06 06 64")]
    [InlineData("05 00 01 05 05", "06 00 01 05 06 CE")]
    [InlineData("05 00 01 01 05", "09 00 01 01 06 52 6F 62 6F")]
    [InlineData("05 00 03 01 03", "06 00 03 01 04 00")]
    [InlineData("05 00 21 00 01", "0B 00 43 00 01 07 03 07 00 05 00")]
    [InlineData("05 00 21 3A 02", "07 00 43 3A 02 1D 00")]
    [InlineData("06 00 22 00 02 00", "09 00 44 00 02 00 50 6F 73")]
    [InlineData("06 00 22 00 01 03", "0E 00 44 00 01 03 00 00 00 C3 00 00 00 43")]
    [InlineData("06 00 22 3A 00 80", "0A 00 44 3A 00 80 02 00 03 00")]
    [InlineData("05 00 21 07 01", "05 00 05 21 06")]
    [InlineData("03 00 99", "05 00 05 99 05")]
    public void It_answers_each_request_with_one_message(string request, string answer) => Assert.Equal([answer], link.Ask(request));

    [Fact]
    public void It_reports_by_itself_only_what_the_app_subscribed_to()
    {
        link.Ask("05 00 01 02 02");
        link.Ask("05 00 03 04 01");
        link.Ask("05 00 01 01 02");
        link.Ask("07 00 01 01 01 48 69");
        hub.State.IsButtonPressed = true;
        hub.State.Battery = 5;
        hub.State.IsOverheating = true;

        Assert.Equal(["07 00 01 01 06 48 69", "06 00 01 02 06 01", "06 00 03 04 04 01"], link.Wait(0.1));
    }

    [Fact]
    public void Values_are_sent_once_and_then_when_they_have_changed_far_enough()
    {
        hub.State.Distance = 4;
        hub.Plug(Socket.C, IoType.VisionSensor);
        Assert.Equal(["0A 00 47 02 01 02 00 00 00 01", "05 00 45 02 04"], link.Ask("0A 00 41 02 01 02 00 00 00 01"));

        hub.State.Distance = 5;
        Assert.Empty(link.Wait(0.1));
        hub.State.Distance = 6;
        Assert.Equal(["05 00 45 02 06"], link.Wait(0.1));
    }

    [Fact]
    public void Modes_are_reported_together()
    {
        hub.State.Tilt.X = 30;
        Assert.Empty(link.Ask("05 00 42 3A 02"));
        Assert.Empty(link.Ask("0A 00 41 3A 00 05 00 00 00 01"));
        Assert.Empty(link.Ask("0A 00 41 3A 03 01 00 00 00 01"));
        Assert.Empty(link.Ask("09 00 42 3A 01 00 30 00 01"));
        Assert.Equal(["07 00 48 3A 80 07 00", "0C 00 46 3A 00 07 00 00 00 00 1E 00"], link.Ask("05 00 42 3A 03"));

        hub.State.Tilt.X = 34;
        hub.State.Tilt.Y = -10;
        Assert.Equal(["07 00 46 3A 00 04 F6"], link.Wait(0.1));
        Assert.Equal(["07 00 48 3A 00 00 00"], link.Ask("05 00 42 3A 06"));
    }

    [Fact]
    public void Only_the_chosen_values_are_reported_also_when_the_message_that_locks_the_port_was_lost()
    {
        link.Ask("0A 00 41 3A 03 01 00 00 00 01");
        link.Ask("09 00 42 3A 01 00 30 00 01");
        hub.State.Tilt.X = 30;
        Assert.Empty(link.Wait(0.1));
        Assert.Equal(["07 00 48 3A 80 07 00", "0C 00 46 3A 00 07 00 00 00 00 1E 00"], link.Ask("05 00 42 3A 03"));
    }

    [Theory]
    [InlineData(0, 0, false, Orientation.Normal)]
    [InlineData(0, 90, false, Orientation.Forward)]
    [InlineData(0, -90, false, Orientation.Backward)]
    [InlineData(-90, 0, false, Orientation.Left)]
    [InlineData(90, 0, false, Orientation.Right)]
    [InlineData(0, 0, true, Orientation.UpsideDown)]
    public void A_hub_can_be_told_that_it_is_built_in_the_way_it_lies(int x, int y, bool isUpsideDown, Orientation orientation)
    {
        (hub.State.Tilt.X, hub.State.Tilt.Y, hub.State.Tilt.IsUpsideDown) = (x, y, isUpsideDown);
        Assert.Equal(orientation, hub.State.Tilt.Orientation);

        Assert.Equal(["05 00 82 3A 0A"], link.Ask("08 00 81 3A 11 51 05 06"));
        Assert.Equal((orientation, Orientation.Normal), (hub.State.Tilt.Mounting, hub.State.Tilt.Orientation));
        Assert.Equal("06 00 45 3A 00 00", link.Ask("0A 00 41 3A 00 01 00 00 00 01")[1]);
    }

    [Fact]
    public void Two_motors_are_joined_once_and_parted_when_one_is_pulled_out()
    {
        Assert.Equal(["09 00 04 10 02 27 00 00 01"], link.Ask("06 00 61 01 00 01"));
        Assert.Empty(link.Ask("06 00 61 01 00 01"));
        Assert.Equal(link.Ask("05 00 21 00 01")[0].Replace("43 00", "43 10"), link.Ask("05 00 21 10 01")[0]);

        hub.Plug(Socket.C, IoType.TachoMotor);
        hub.Plug(Socket.D, IoType.TachoMotor);
        Assert.Equal(["09 00 04 11 02 26 00 02 03"], link.Ask("06 00 61 01 02 03"));
        hub.Unplug(Socket.D);
        Assert.Equal(["05 00 04 11 00", "05 00 04 03 00"], link.Heard);
        Assert.Equal(["05 00 04 10 00"], link.Ask("05 00 61 00 10"));
    }

    [Fact]
    public void All_lights_go_out_with_the_hub()
    {
        hub.Plug(Socket.C, IoType.VisionSensor);
        hub.State.Lights[Socket.C] = Color.White;

        hub.SwitchOff();
        link.Wait(1);
        Assert.All(hub.State.Lights.Values, light => Assert.Equal(Color.Black, light));
    }

    [Fact]
    public void Older_firmware_numbers_the_ports_differently()
    {
        var older = new SimulatedHub(HubModel.Hub64, "02:00:00:00:00:02") { State = { Firmware = new Version(1, 0, 0, 100) } };
        var ports = new HubLink(older).Heard.Select(message => Convert.ToByte(message[9..11], 16));

        Assert.Equal([55, 56, 50, 58, 51, 52, 53], ports);
    }
}
