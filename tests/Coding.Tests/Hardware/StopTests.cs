/*
 * Runs block programs on a simulated hub, with a tacho motor on socket C and a vision sensor on D,
 * and checks what remains of a program once it is stopped, replaced or cut off. Strips are built
 * with After and handed to the engine as a scope template, or go through the inherited Play. World
 * is then stepped so that messages can travel, and the outcome is read from Hub.State. The steps
 * before an assertion are therefore part of what it proves.
 */
using KivoDeviceSDK;
using Modules.SnapSystem;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

public sealed class StopTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.TachoMotor), (Socket.D, IoType.VisionSensor))
{
    /// <summary>After a call, it lets the called strip come to its second block.</summary>
    private const string TakesTime = "GlobalVariableStore 1 2";

    /// <summary>
    /// Covers the motors the hub has of its own as well as the attached one, since a stop has to
    /// reach them all.
    /// </summary>
    private bool AllStand => Hub.State.Motors.Values.All(motor => motor.Speed == 0);

    /// <summary>These loops have a hundred times as much to say as a radio can carry.</summary>
    [Theory]
    [InlineData("TachoMotorSpeedAbsolutePosition 2 50 90 1 1 false")]
    [InlineData("SetColorAndDistanceSensorMode 3 1")]
    [InlineData("EventTrigger 1")]
    [InlineData("EventTrigger 2")]
    [InlineData("EventTrigger 3")]
    public void A_stop_overtakes_what_a_loop_has_sent_and_the_next_program_has_the_hub_to_itself(string looped)
    {
        var start = Block("Start");
        var loop = After(After(start, "DrivebaseBothSpeedTank 50 50"), "LoopForever");
        // Attached at inner_start_0, the looped block lands inside the loop's body, with the two
        // slow blocks below it.
        After(After(After(loop, looped, "inner_start_0"), TakesTime), TakesTime);
        // The three event strips give each EventTrigger case something to start: "EventTrigger 2",
        // for example, sets the hub light over and over.
        IBlock[] heads = [start, Block("EventStart 1"), Block("EventStart 2"), Block("EventStart 3")];
        After(heads[1], "DrivebaseBothSpeedTank 50 50");
        After(heads[2], "SetHubLightIndexColor 5");
        After(heads[3], "SetColorAndDistanceSensorMode 3 1");
        Engine.RootScope.SetTemplate(ExecutionScopeTemplate.Create(heads.Cast<IInstructionBlock>(), [], null));
        Manager.GlobalStart();
        World.StepSeconds(3);

        Manager.GlobalStop();
        World.StepSeconds(0.2);
        // Sixty frames in a row are checked, because a command that was still queued at the stop
        // could start a motor again later.
        for (var frame = 0; frame < 60; frame++)
        {
            Assert.True(AllStand);
            World.Step();
        }

        // The motor has to turn within 0.2 seconds, which it could not do behind a backlog of old
        // commands.
        Play("TachoMotorSpeed 2 50");
        World.StepSeconds(0.2);
        Assert.False(AllStand);
    }

    [Fact]
    public void A_strip_goes_on_from_its_set_up_while_another_never_stops_sending_them()
    {
        var (flood, strip, called) = (Block("Start"), Block("Start"), Block("EventStart 3"));
        After(After(After(After(flood, "LoopForever"), "EventTrigger 3", "inner_start_0"), TakesTime), TakesTime);
        After(called, "SetColorAndDistanceSensorMode 3 1");
        After(After(After(strip, "WaitForTime 1"), "SetColorAndDistanceSensorMode 3 1"), "TachoMotorSpeed 2 50");
        Engine.RootScope.SetTemplate(ExecutionScopeTemplate.Create([(IInstructionBlock)flood, (IInstructionBlock)strip, (IInstructionBlock)called], [], null));
        Manager.GlobalStart();

        // The strip waits for one of these three seconds. It alone has a motor block, so a turning
        // motor proves that it got past its sensor set-up.
        World.StepSeconds(3);
        Assert.False(AllStand);
    }

    [Theory]
    [InlineData("stopped")]
    [InlineData("played again")]
    [InlineData("lost")]
    [InlineData("let go")]
    public void The_next_program_finds_nothing_of_what_the_last_one_has_set_up(string end)
    {
        Open("VisionColorIDSensor");
        Play("SetColorAndDistanceSensorMode 3 3", "DrivebaseBothSetLinearAcceleration 10", "DrivebaseTiltConfigureOrientation 3");
        World.StepSeconds(1);
        // Without this check the Normal mounting expected at the end would prove nothing, as the
        // set-up might never have arrived.
        Assert.Equal(Orientation.Left, Hub.State.Tilt.Mounting);

        Hub.State.Radio.IsOutOfReach = end == "lost";
        // For "lost" this waits until the connection is gone; in the other cases the hub is still
        // connected and it holds at once.
        Assert.True(World.StepUntil(() => Hub.IsConnected != Hub.State.Radio.IsOutOfReach));
        if (end != "played again")
            Manager.GlobalStop();
        if (end == "let go")
            Device.Disconnect();
        if (end is "lost" or "let go")
            ComeBack();

        Hub.State.Color = SensedColor.Red;
        Play("DrivebasePortASpeed 50");
        World.StepSeconds(0.5);
        // The speed, the mounting and the sensor value each answer for one of the three set-up
        // blocks above.
        Assert.Equal((50, Orientation.Normal, 9f), (Hub.State.Motors[Socket.A].Speed, Hub.State.Tilt.Mounting, Evaluate("VisionColorIDSensor")));
    }

    private void ComeBack()
    {
        Hub.State.Radio.IsOutOfReach = false;
        // The pattern asks for exactly one known device, and it must be advertising again before
        // it can be connected.
        Assert.True(World.StepUntil(() => KivoDeviceManager.Instance!.Devices is [{ State: DeviceState.DisconnectedAdvertising }], 20));
        Connect((KivoDevice)KivoDeviceManager.Instance!.Devices[0]);
        World.StepSeconds(0.5);
    }

    /// <summary>
    /// Returns the new block, so nested calls read from the inside out: the innermost block comes
    /// first in the strip.
    /// </summary>
    private static IBlock After(IBlock last, string text, string point = BlockModelFactory.FlowOutSnapPointName)
    {
        var next = Block(text);
        SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, last.GetSnapPointByName(point)!);
        return next;
    }
}
