/*
 * Follows what the hub is sent over time: while a strip waits for a motor, when it is interrupted,
 * and after a stop. Play starts a strip, the world is stepped by a chosen time, and TakeSent
 * returns and clears what went out since. The times therefore matter as much as the bytes, and
 * each check covers only the span since the last one.
 */
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

/// <summary>What becomes of motors and lights while a program runs, and after it.</summary>
public sealed class RunningOutputsTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.TachoMotor), (Socket.D, IoType.Motor))
{
    /// <summary>
    /// The brake for each motor, then the light's colour, canvas 0, and the brake for the pair.
    /// Messages are compared in this order.
    /// </summary>
    private const string ResetOfAll =
        "81 00 11 51 00 7F, 81 01 11 51 00 7F, 81 02 11 51 00 7F, 81 03 11 51 00 7F, 81 32 11 51 00 03, 81 35 11 51 01 00, 81 10 11 51 00 7F";

    /// <summary>
    /// Ports 0 and 1 get no message of their own here; they are reached as the pair, 10.
    /// </summary>
    private const string CoastOfMost = "81 02 11 51 00 00, 81 03 11 51 00 00, 81 10 11 51 00 00";

    [Fact]
    public void A_strip_goes_on_when_the_hub_has_done_the_command()
    {
        // Half a second is too short for a full turn, so the second instruction must still be held
        // back.
        Play("EncMotorSpeedDegrees 50 360", "EncMotorPresetEncoder 7");
        World.StepSeconds(0.5);
        Assert.Equal("81 02 11 0B 68 01 00 00 32 64 7F 03", TakeSent());

        Assert.True(World.StepUntil(() => Sent.Count > 0));
        // The preset may go out only once the motor has arrived; the angle proves that it did.
        Assert.Equal(360, Hub.State.Motors[Socket.C].Angle);
        Assert.Equal("81 02 11 51 02 07 00 00 00", TakeSent());
    }

    [Fact]
    public void An_absolute_turn_need_not_be_waited_for()
    {
        // The last parameter, false, lets the strip go on at once, so both commands are out within
        // three steps.
        Play("TachoMotorSpeedAbsolutePosition 2 50 90 0 1 false", "DrivebasePortAHold");
        World.Step(3);
        Assert.Equal("81 02 11 0D 5A 00 00 00 32 64 7F 03, 81 00 11 07 00 64 00", TakeSent());
    }

    [Fact]
    public void An_interrupted_strip_takes_its_command_back()
    {
        // Ten turns keep the motor busy well past the interruption.
        Play("EncMotorSpeedDegrees 50 3600", "EncMotorPresetEncoder 7");
        World.StepSeconds(0.5);
        Sent.Clear();

        Engine.ClearExecution();
        World.StepSeconds(1);
        // Only the motor in use is braked, and the preset that was next in the strip is never
        // sent.
        Assert.Equal("81 02 11 51 00 7F", TakeSent());
    }

    [Fact]
    public void A_stop_brakes_all_motors_and_lets_most_of_them_coast_after_a_second()
    {
        Manager.GlobalStop();
        World.StepSeconds(0.9);
        Assert.Equal(ResetOfAll, TakeSent());
        World.StepSeconds(0.2);
        Assert.Equal(CoastOfMost, TakeSent());
    }

    [Fact]
    public void A_later_stop_or_start_keeps_the_motors_from_coasting()
    {
        // The first stop would let the motors coast at 1.0 seconds. The check comes at 1.4, only
        // 0.9 after the second stop, so two resets and no coasting prove that the wait began anew.
        Manager.GlobalStop();
        World.StepSeconds(0.5);
        Manager.GlobalStop();
        World.StepSeconds(0.9);
        Assert.Equal($"{ResetOfAll}, {ResetOfAll}", TakeSent());

        // The start comes 0.1 seconds before the coasting is due. The strip waits for 5 seconds,
        // so its own end cannot send anything within the 2 that are watched.
        Play("WaitForTime 5");
        World.StepSeconds(2);
        Assert.Equal("", TakeSent());
    }

    /// <summary>102 is port C of the second hub; where only one is allowed, it is that one's. 4 is the pair of A and B.</summary>
    [Theory]
    [InlineData(2, "02")]
    [InlineData(102, "02")]
    [InlineData(4, "10")]
    [InlineData(104, "10")]
    public void A_maximum_power_counts_for_the_motor_that_other_blocks_find_there(int port, string number)
    {
        // Setting the maximum sends nothing itself; it shows as 1E (30) where the speed command
        // otherwise has 64 (100).
        Play($"TachoMotorMaxPower {port} 30", $"TachoMotorSpeed {port} 50");
        World.StepSeconds(0.5);
        Assert.Equal($"81 {number} 11 07 32 1E 03", TakeSent());
    }

    [Fact]
    public void A_maximum_power_counts_for_its_port_until_a_stop()
    {
        // The minus sign is dropped. The limit holds for speed and hold on port B, but not for
        // port A or the pair.
        Play("DrivebasePortBSetMaxPower -30", "DrivebasePortASpeed 50", "DrivebasePortBSpeed 50", "DrivebasePortBHold", "DrivebaseBothSpeedTank 1 2");
        World.StepSeconds(1);
        Assert.Equal("81 00 11 07 32 64 03, 81 01 11 07 32 1E 03, 81 01 11 07 00 1E 00, 81 10 11 08 01 02 64 03", TakeSent());

        Manager.GlobalStop();
        // What the stop itself sent is still in the record, hence the look at the end only.
        Assert.EndsWith("81 01 11 07 32 64 03", SendBy("DrivebasePortBSpeed 50"));
    }
}
