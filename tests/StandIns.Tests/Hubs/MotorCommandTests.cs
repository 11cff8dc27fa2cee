using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace StandIns.Tests.Hubs;

public sealed class MotorCommandTests
{
    private const string Turn = "0E 00 81 00 11 0B 68 01 00 00 32 64 7F 00";
    private const string TurnNext = "0E 00 81 00 01 0B 68 01 00 00 32 64 7F 00";
    private const string Brake = "08 00 81 00 11 51 00 7F";
    private const string ShineRed = "07 00 81 00 11 40 09";
    private const string TurnPair = "0D 00 81 10 11 0A E8 03 32 32 64 7F 00";

    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly HubLink link;

    public MotorCommandTests()
    {
        link = new HubLink(hub);
        link.Ask("06 00 61 01 00 01");
    }

    [Fact]
    public void A_turn_takes_its_time_and_is_reported_on_the_way()
    {
        var motor = hub.State.Motors[Socket.A];
        link.Ask("0A 00 41 00 02 01 00 00 00 01");
        Assert.Equal(["05 00 82 00 01"], link.Ask(Turn));

        var reports = link.Wait(0.4);
        Assert.InRange(motor.Position, 150, 180);
        Assert.Equal(50, motor.Speed);
        Assert.InRange(reports.Length, 20, 25);
        Assert.Equal(["08 00 45 00 68 01 00 00", "05 00 82 00 0A"], link.Wait(0.5)[^2..].Order().Reverse());
        Assert.Equal(0, motor.Speed);
    }

    /// <summary>The app knows only these steps; any other would leave it waiting for a command for ever.</summary>
    [Theory]
    [InlineData("0A", Brake)]
    [InlineData("0A", ShineRed)]
    [InlineData("01 0A", Turn)]
    [InlineData("01 05 0A", Turn, Turn)]
    [InlineData("01 0E", Turn, Brake)]
    [InlineData("01 10 03 0A", Turn, TurnNext)]
    [InlineData("01 10 05 0A", Turn, TurnNext, Turn)]
    [InlineData("01 10 0E", Turn, TurnNext, Brake)]
    [InlineData("01 0C", Turn, TurnPair)]
    [InlineData("01 10 0C", Turn, TurnNext, TurnPair)]
    [InlineData("0A", "0E 00 81 00 11 0B 68 01 00 00 00 64 7F 00")]
    [InlineData("0A", "0E 00 81 00 11 0D 00 00 00 00 32 64 7F 00")]
    public void Every_command_is_told_completed_or_discarded(string feedback, params string[] commands)
    {
        _ = link.Heard;
        string[] told = [.. commands.SelectMany(link.Ask), .. link.Wait(3)];

        Assert.Equal(feedback, string.Join(' ', told.Where(message => message.StartsWith("05 00 82 00")).Select(message => message[^2..])));
    }

    [Fact]
    public void What_a_hub_was_told_of_its_ramps_and_its_mounting_lasts_until_it_is_switched_off()
    {
        const string startWithRamps = "09 00 81 00 11 07 32 64 03";
        link.Ask("09 00 81 00 11 05 10 27 00");
        link.Ask("08 00 81 3A 11 51 05 03");
        link.Ask(startWithRamps);
        link.Wait(0.2);
        Assert.Equal((2, Orientation.Left), (hub.State.Motors[Socket.A].Speed, hub.State.Tilt.Mounting));

        hub.SwitchOff();
        link.Wait(1);
        hub.SwitchOn();
        var next = new HubLink(hub);
        next.Ask(startWithRamps);
        next.Wait(0.2);
        Assert.Equal((50, Orientation.Normal), (hub.State.Motors[Socket.A].Speed, hub.State.Tilt.Mounting));
    }

    [Fact]
    public void The_motors_of_a_pair_arrive_together()
    {
        var (a, b) = (hub.State.Motors[Socket.A], hub.State.Motors[Socket.B]);
        link.Ask("0F 00 81 10 11 0C 68 01 00 00 32 E7 64 7F 00");
        link.Wait(0.4);
        Assert.InRange(b.Position, -a.Position / 2 - 10, -a.Position / 2 + 10);

        Assert.Contains("05 00 82 10 0A", link.Wait(1));
        Assert.Equal((360, -180), (a.Position, b.Position));
    }
}
