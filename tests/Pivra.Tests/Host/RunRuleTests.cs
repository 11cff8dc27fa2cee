/*
 * Checks when a project counts as at rest, and how connecting, losing or replugging a hub acts on
 * its runs. The constructor subscribes to the controller's unrest and to program, calibration and
 * refusal events before a project is open, so unrests and heard hold the full course of a test.
 * Tests then start runs by play, by a tap on a strip or through the project handle, and compare
 * these lists with the current unrest.
 */
using Engine.Input;
using Halix;
using Programming;
using Programming.Persistence;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using Tests;

namespace Pivra.Tests.Host;

/// <summary>When a project is at rest, and what hubs have to do with its runs.</summary>
public sealed class RunRuleTests : BridgeTest
{
    private readonly List<Unrest> unrests = [];
    private readonly List<string> heard = [];

    public RunRuleTests()
    {
        ZIBHub.ExecutionEngineController.onUnrestChanged += unrests.Add;
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += isRunning => heard.Add("program " + isRunning);
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack += isRunning => heard.Add("calibration " + isRunning);
        ZIBHub.ExecutionEngineEventHandler.onExecutionWithoutConnection += () => heard.Add("refused");
    }

    /// <summary>
    /// A tapped strip is at rest once it has run through. Under play the trigger goes on listening,
    /// so unrest lasts until the program is stopped.
    /// </summary>
    [Fact]
    public void A_run_is_unrest_until_it_ends_and_a_trigger_until_it_is_stopped()
    {
        var project = Enter(ProgramOf("Start WaitForTime", "StartOnTrue"));

        World.Click(Grip(BlockOf("Start")));
        World.StepSeconds(0.2);
        Assert.Equal(Unrest.StripRunning, project.CurrentUnrest);
        World.StepSeconds(2);
        Assert.Equal(Unrest.None, project.CurrentUnrest);

        Bridge.ToggleExecution(true);
        World.StepSeconds(2);
        // Unrest is a set of flags, and both are set while the program runs and its trigger
        // listens.
        Assert.Equal(Unrest.StripRunning | Unrest.TriggersActive, project.CurrentUnrest);
        Bridge.ToggleExecution(false);
        Assert.Equal(Unrest.None, unrests[^1]);
    }

    [Fact]
    public void A_widget_is_unrest_while_it_shows()
    {
        Enter(ProgramOf("Start ShowJoystick WaitForTime HideJoystick WaitForTime"));

        World.Click(Grip(BlockOf("Start")));
        World.StepSeconds(4);

        // Only the last four changes count: the joystick adds its flag to the running strip and
        // takes it away again before the strip ends.
        Assert.Equal([Unrest.StripRunning, Unrest.StripRunning | Unrest.UINotAtRest, Unrest.StripRunning, Unrest.None], unrests[^4..]);
    }

    /// <summary>
    /// The listener is called for each change, also for the one its own stop causes, so stopping
    /// must bear being called from within itself.
    /// </summary>
    [Fact]
    public void A_listener_that_stops_the_run_leaves_the_project_at_rest()
    {
        var project = Enter(ProgramOf("Start WaitForTrue"));
        project.OnUnrestChanged += _ => project.StopExecution();

        project.StartExecution();
        World.Step(3);

        // Exactly two changes: the nested stop may neither repeat None nor leave StripRunning
        // behind.
        Assert.Equal([Unrest.StripRunning, Unrest.None], unrests);
        Assert.Equal(Unrest.None, project.CurrentUnrest);
    }

    /// <summary>
    /// Play and a tap are separate ways into a run, so each must be refused on its own, giving two
    /// entries.
    /// </summary>
    [Fact]
    public void Where_a_hub_is_required_neither_play_nor_a_tap_runs_without_one()
    {
        ZIBHub.CanvasInteractionController.SetExecutionRequiresHubConnection(true);
        Enter(ProgramOf("Start WaitForTime"));

        Bridge.ToggleExecution(true);
        World.Click(Grip(BlockOf("Start")));
        World.Step(3);
        Assert.Equal(["refused", "refused"], heard);

        ConnectHub();
        Bridge.ToggleExecution(true);
        World.Step(3);
        Assert.Equal("program True", heard[^1]);
    }

    /// <summary>
    /// ConnectHub succeeds with such a hub, yet it must not count as the required connection.
    /// </summary>
    [Fact]
    public void A_hub_that_is_stuck_in_its_boot_loader_is_not_calibrated_and_opens_no_gate()
    {
        Hub.GetStuckInBootLoader();
        Enter(Calibrated(ProgramOf("Start")));
        ZIBHub.CanvasInteractionController.SetExecutionRequiresHubConnection(true);
        ZIBHub.ExecutionEngineController.ToggleAutoCalibration(true);

        ConnectHub();
        Bridge.ToggleExecution(true);

        // One refusal and nothing else: neither a calibration nor a program was started.
        Assert.Equal(["refused"], heard);
    }

    /// <summary>
    /// With automatic calibration on, each new connection must calibrate once, also when the same
    /// hub returns.
    /// </summary>
    [Fact]
    public void A_hub_is_calibrated_when_it_is_ready_and_again_after_it_was_away()
    {
        Enter(Calibrated(ProgramOf("Start")));
        ZIBHub.ExecutionEngineController.ToggleAutoCalibration(true);
        // Block events go into the same list, so the comparison below also proves that no block is
        // reported while calibrating.
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += (_, block, _, _, _) => heard.Add(block);

        for (var round = 0; round < 2; round++)
        {
            // Cleared at the start of each round, so the second is judged by itself and without
            // the disconnection before it.
            heard.Clear();
            unrests.Clear();
            ConnectHub();
            World.StepSeconds(2);
            Assert.Equal(["calibration True", "calibration False"], heard);
            Assert.Equal([Unrest.StripRunning, Unrest.None], unrests);
            DisconnectHub();
        }
    }

    /// <summary>
    /// Automatic calibration isn't turned on here, so calibrations come with the runs.
    /// </summary>
    [Fact]
    public void A_motor_that_is_plugged_in_anew_is_calibrated_before_the_next_run()
    {
        Enter(Calibrated(ProgramOf("Start WaitForTime")));
        ConnectHub();
        // The third place is filled in later, because the motor must be plugged in between the
        // second run and the third.
        int[] calibrations = [CountAfterRun(), CountAfterRun(), 0];
        Hub.Plug(Socket.C, IoType.TachoMotor);
        World.StepSeconds(1);
        calibrations[2] = CountAfterRun();
        // The counts add up over the test: the first run calibrates, the second doesn't need to,
        // and the new motor makes it two.
        Assert.Equal([1, 1, 2], calibrations);

        int CountAfterRun()
        {
            Bridge.ToggleExecution(true);
            World.StepSeconds(1);
            Bridge.ToggleExecution(false);
            return heard.Count(line => line == "calibration True");
        }
    }

    /// <summary>
    /// The hub is switched off or only its sensor unplugged, each with and without the host's wish
    /// to go on. The last value is how often the program must report an end from within.
    /// </summary>
    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(false, false, 1)]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 0)]
    public void Losing_the_hub_or_a_sensor_stops_the_program_unless_the_host_wants_it_to_go_on(bool isWholeHub, bool goesOn, int stops)
    {
        Hub.Plug(Socket.C, IoType.VisionSensor);
        // WaitForTrue keeps the program waiting, so it doesn't end by itself before the loss.
        var project = Enter(ProgramOf("Start WaitForTrue"));
        ConnectHub();
        Facade.ContinueExecutionOnDeviceOrServiceDisconnect = goesOn;
        project.StartExecution();
        World.StepSeconds(0.5);
        var stopsFromWithin = 0;
        ((IZIBExperimental)Facade).OnProgramExecutionEndedFromWithin += () => stopsFromWithin++;

        if (isWholeHub)
            Hub.SwitchOff();
        else
            Hub.Unplug(Socket.C);

        // A stop is audible and going on is silent. The six seconds also give the loss time to be
        // noticed.
        Assert.Equal(goesOn, new Ear(World).Listen(6).IsSilent);
        Assert.Equal((stops, goesOn ? Unrest.StripRunning : Unrest.None), (stopsFromWithin, project.CurrentUnrest));
    }

    /// <summary>
    /// A value travels from the host into a reporter block and out again through a sending block.
    /// </summary>
    [Fact]
    public void Blocks_and_the_host_exchange_values()
    {
        var program = ProgramOf("Start WaitForTime");
        // The literal 7 is the id under which the value is sent. The null leaves it in place,
        // while the reporter for variable 12 supplies the second parameter instead of the literal
        // 0.
        program.mainCanvas.positionedSequences[0].PositionedObject.instructions.Add(new PInstruction("SendValueOutOfZIB", [7f, 0f])
        {
            blockParams = [null, new PDataBlock("ReportValueFromOutsideZIB") { literalParams = [12f] }],
        });
        var project = Enter(program);
        Facade.BlockExecution.OnEventBlockExecuted += (id, value) => heard.Add($"{id} = {value}");

        project.StartExecution();
        World.StepSeconds(0.2);
        // Set after 0.2 seconds, while the strip is still waiting, so the sending block reads 3
        // when its turn comes.
        Facade.BlockExecution.SetReporterVariable(12, 3);
        World.StepSeconds(2);

        Assert.Contains("7 = 3", heard);
    }

    /// <summary>
    /// Changes the given program itself and returns it, so that the call can be nested in Enter.
    /// </summary>
    private static PProgram Calibrated(PProgram program)
    {
        program.calibration = ["DrivebasePortABrake"];
        return program;
    }
}
