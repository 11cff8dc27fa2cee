/*
 * Follows motor commands from SendCommand to their callback on a simulated hub, through waiting,
 * lost packets, lost connections and unplugged motors. Run sends a turn and notes "done" or
 * "refused" under the command's name; World then advances simulated time until the hub has
 * answered. The rule behind the tests is that a command ends once, and that its end does not
 * disturb the others.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace Coding.Tests.Device.Services;

public sealed class CommandTests : HubTest
{
    private readonly KivoDevice device;
    private readonly IKivoService motor;
    private readonly List<string> events = [];

    public CommandTests()
    {
        device = Find<KivoDevice>();
        Connect(device);
        motor = device.FindService(0)!;
        Sent.Clear();
    }

    /// <summary>
    /// One command runs, one waits, and a third is refused on the spot, before any time has passed
    /// and before the buffer event is raised.
    /// </summary>
    [Fact]
    [MayLog("KivoService")]
    public void A_second_command_waits_for_the_first_and_a_third_is_refused()
    {
        ((KivoService)motor).OnSendBufferFull += _ => events.Add("full");
        Run("first", 90);
        Run("second", 90);
        Run("third", 90);
        Assert.Equal(["third refused", "full"], events);

        Assert.True(World.StepUntil(() => events.Count == 3));
        // The second turn starts as the first ends, so the motor may already be well past 90 when
        // this is read. After both it stands near 180.
        Assert.InRange(Hub.State.Motors.Values[0].Position, 85, 120);
        Assert.True(World.StepUntil(() => events.Count == 4));
        Assert.InRange(Hub.State.Motors.Values[0].Position, 175, 185);
        Assert.Equal(["first done", "second done"], events[2..]);
        // The refused command was not sent to the hub.
        Assert.Equal(2, Sent.OfType<MessagePortOutputCommand>().Count());
    }

    /// <summary>
    /// The refusal of the second command arrives before the first turn is over, and the place it
    /// held is free again for the third.
    /// </summary>
    [Fact]
    public void A_lost_packet_ends_only_its_own_command()
    {
        Run("first", 90);
        World.StepSeconds(0.1);
        Hub.State.Radio.DropsPackets = true;
        Run("second", 90);
        World.StepSeconds(0.1);
        Hub.State.Radio.DropsPackets = false;
        Run("third", 90);

        Assert.True(World.StepUntil(() => events.Count == 3));
        Assert.Equal(["second refused", "first done", "third done"], events);
    }

    [Fact]
    public void A_moment_out_of_reach_loses_nothing()
    {
        Run("first", 90);
        World.StepSeconds(0.1);
        Hub.State.Radio.IsOutOfReach = true;
        World.StepSeconds(0.8);
        // The hub finishes the turn on its own while out of reach. Its report is still delivered
        // once contact returns, within a gap too short to count as a lost connection.
        Assert.Equal(90, Hub.State.Motors.Values[0].Position);
        Hub.State.Radio.IsOutOfReach = false;
        World.StepSeconds(0.2);

        Assert.Equal(["first done"], events);
    }

    /// <summary>
    /// Three hex digits don't make whole bytes, so building the command throws. Its callback must
    /// stay silent and its place in the queue free, or the next command would not complete.
    /// </summary>
    [Fact]
    public void A_command_that_can_not_be_built_leaves_nothing_behind()
    {
        var bad = new KivoService.WriteDataDirectCommand { HexDataString = "123" };
        Assert.Throws<FormatException>(() => motor.SendCommand(bad, _ => events.Add("never")));
        Run("first", 90);

        Assert.True(World.StepUntil(() => events.Count == 1));
        Assert.Equal(["first done"], events);
    }

    /// <summary>
    /// Without feedback the hub reports no end, so success is told at once. The three seconds
    /// afterwards show that no second callback follows.
    /// </summary>
    [Fact]
    public void A_sender_that_wants_no_feedback_goes_on_at_once()
    {
        var command = new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = 50, Degrees = 90, RequestFeedback = false };
        motor.SendCommand(command, isDone => events.Add($"{isDone}"));
        Assert.Equal(["True"], events);

        World.StepSeconds(3);
        Assert.Equal(["True"], events);
        Assert.Empty(Logged(LogLevel.ERROR));
    }

    /// <summary>
    /// The order matters to an app: commands end first, then the state changes, then the
    /// disconnection is told, with the device before the manager at both steps. The removal of
    /// services is not announced separately.
    /// </summary>
    [Fact]
    public void A_lost_connection_ends_the_commands_before_anyone_hears_of_it()
    {
        device.OnDeviceStateUpdated += (_, old, now) => events.Add($"{old} {now}");
        device.OnDisconnected += (_, reason) => events.Add($"{reason}");
        device.OnServiceConnectionChanged += (_, _, _) => events.Add("service");
        KivoDeviceManager.Instance!.OnDeviceStateUpdated += (_, old, now) => events.Add($"manager: {old} {now}");
        KivoDeviceManager.Instance.OnDeviceDisconnected += (_, reason) => events.Add($"manager: {reason}");

        // A hundred turns, so the motor is still busy when the contact breaks.
        Run("first", 36_000);
        World.StepSeconds(0.5);
        Hub.State.Radio.IsOutOfReach = true;
        Assert.True(World.StepUntil(() => events.Count >= 5));
        Assert.Equal(
            [
                "first refused",
                "InterrogationFinished DisconnectedNotAdvertising",
                "manager: InterrogationFinished DisconnectedNotAdvertising",
                "ConnectionLost",
                "manager: ConnectionLost",
            ],
            events);

        // A command given after the loss is refused at once, without waiting for a hub.
        Run("late", 90);
        Assert.Equal("late refused", events[^1]);
    }

    /// <summary>
    /// The caller may still hold the service of a motor that is gone. Its running command is
    /// refused, and so is any sent later, instead of waiting for an answer.
    /// </summary>
    [Fact]
    public void A_motor_that_is_pulled_out_ends_its_command()
    {
        Hub.Plug(StandIns.Hubs.Socket.C, StandIns.Hubs.Devices.IoType.TachoMotor);
        Assert.True(World.StepUntil(() => device.FindService(2) != null));
        var plugged = device.FindService(2)!;
        Run("first", 36_000, plugged);
        World.StepSeconds(0.5);
        Hub.Unplug(StandIns.Hubs.Socket.C);
        World.StepSeconds(0.1);
        Run("late", 90, plugged);

        Assert.Equal(["first refused", "late refused"], events);
    }

    /// <summary>
    /// ExecuteImmediately is false so that a new turn waits for the running one instead of
    /// replacing it, which the queue tests depend on.
    /// </summary>
    private void Run(string name, int degrees, IKivoService? on = null) => (on ?? motor).SendCommand(
        new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = 50, Degrees = degrees, ExecuteImmediately = false },
        isDone => events.Add($"{name} {(isDone ? "done" : "refused")}"));
}
