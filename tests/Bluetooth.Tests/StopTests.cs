/*
 * Runs a program whose loop sends far more than the radio carries, stops it, and checks that the
 * motors soon stand still. The constructor brings up the app with a motor and a sensor plugged in
 * and ends with a connected hub. The test snaps blocks into two strips, hands both to the
 * execution engine, and then watches the simulated motors. A value in BLUEZ_BUS takes the same
 * test to that bus.
 */
using Modules.SnapSystem;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Permissions;

namespace Bluetooth.Tests;

/// <summary>Runs against the real daemon under the same condition as the <see cref="Journey"/>.</summary>
public sealed class StopTests : RadioTest
{
    public StopTests()
        : base(Environment.GetEnvironmentVariable("BLUEZ_BUS"), AppResources.Load())
    {
        ArchiveUtil.Register(World.Platform.NativeClasses);
        _ = new PermissionsPlugin(World, new Phone());
        Hub.Plug(Socket.C, IoType.TachoMotor);
        Hub.Plug(Socket.D, IoType.VisionSensor);
        Serve();
        StartApp();
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        Connect();
        Pass(1);
    }

    /// <summary>These loops have a hundred times as much to say as a radio can carry.</summary>
    [Theory]
    [InlineData("TachoMotorSpeedAbsolutePosition", 2f, 50f, 90f, 1f, 1f, false)]
    [InlineData("SetColorAndDistanceSensorMode", 3f, 1f)]
    [InlineData("EventTrigger", 1f)]
    public void A_stop_overtakes_what_a_loop_has_sent(string looped, params object[] literals)
    {
        var start = Block("Start");
        var loop = After(After(start, "DrivebaseBothSpeedTank", 50f, 50f), "LoopForever");

        // After a call, two more blocks let the called strip come to its second one.
        After(After(Join(loop, "inner_start_0", Block(looped, literals)), "GlobalVariableStore", 1f, 2f), "GlobalVariableStore", 1f, 2f);
        // Its literal 1 matches that of the EventTrigger case, whose loop calls this strip.
        var called = Block("EventStart", 1f);
        After(called, "DrivebaseBothSpeedTank", 50f, 50f);
        ExecutionEngine.Instance.RootScope.SetTemplate(ExecutionScopeTemplate.Create([(IInstructionBlock)start, (IInstructionBlock)called], [], null));
        ExecutionManager.Instance.GlobalStart();
        Pass(3);

        ExecutionManager.Instance.GlobalStop();
        // Both start at the moment of the stop, so motors that already stand give a difference of
        // 0.
        var (stop, lastTurn) = (World.Clock.RealTime, World.Clock.RealTime);
        // Watches the full two seconds instead of ending at the first standstill, so that a late
        // command that turns a motor again is caught: a turn seen 0.5 seconds after the stop fails
        // the limit of 0.2.
        while (World.Clock.RealTime < stop + 2)
        {
            Pass(0.01);
            if (Hub.State.Motors.Values.Any(motor => motor.Speed != 0))
                lastTurn = World.Clock.RealTime;
        }

        Assert.InRange(lastTurn - stop, 0, 0.2);
    }

    /// <summary>
    /// The literals fill the parameters from the first on; parameters beyond them keep their
    /// defaults.
    /// </summary>
    private static IBlock Block(string type, params object[] literals)
    {
        var block = BlockModelFactory.CreateBlock(type);
        for (var i = 0; i < literals.Length; i++)
            block.Parameters[i].DefaultValueProvider.SetValue(literals[i]);
        return block;
    }

    private static IBlock After(IBlock last, string type, params object[] literals) =>
        Join(last, BlockModelFactory.FlowOutSnapPointName, Block(type, literals));

    /// <summary>
    /// Returns the block just attached, so calls can be nested: After(After(start, A), B) builds
    /// start, A, B and gives B.
    /// </summary>
    private static IBlock Join(IBlock last, string point, IBlock next)
    {
        SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, last.GetSnapPointByName(point)!);
        return next;
    }
}
