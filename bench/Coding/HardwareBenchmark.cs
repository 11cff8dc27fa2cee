/*
 * Times the three ways between a program and a motor at a silent hub: a block sends a command, a
 * reading arrives from the hub, and a data block evaluates the speed. Setup connects the hub, adds
 * the motor and builds both blocks for the same port, then tries the reading and the command once,
 * so that a broken path fails instead of looking fast.
 */
using Bench.Device;
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using KivoDeviceSDK;
using Pivra;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;
using Programming;
using StandIns.Archives;

namespace Bench.Coding;

/// <summary>
/// Programs at a hub. A block's packet is at the plugin before the block's step is over; a device may report 30 times a
/// second without anyone noticing it in a frame: aim under 10 µs each.
/// </summary>
[MemoryDiagnoser]
public class HardwareBenchmark
{
    private const int Port = 2;
    private const byte Completed = 0x0A;

    /// <summary>
    /// Made once, so that TakeReading times only the receiving. Its last value, 50, is the speed
    /// that Start checks for.
    /// </summary>
    private readonly string reading = SilentHub.Line(new MessagePortValueCombined(0, Port, 0x0300, [0, 1, 0, 0, 50]));
    private SilentHub hub = null!;
    private KivoService motor = null!;
    private IInstructionBlock block = null!;
    private IValueProvider speed = null!;
    private StripExecutionThread thread = null!;

    [GlobalSetup]
    public void Start()
    {
        var world = World.CreateStepped(new WorldSetup { Resources = AppResources.Load() });
        hub = new SilentHub(world);
        ArchiveUtil.Register(world.Platform.NativeClasses);
        world.Scenes.LoadAdditive(ProgrammingScene.Name);
        hub.Connect();
        hub.Say(SilentHub.Line(new MessageHubProperty(0, HubProperty.FIRMWARE_VERSION, HubPropertyOperation.UPDATE, [0, 0, 0, 0x20])));
        world.StepSeconds(4);
        motor = hub.AddMotor(Port);
        // The input format goes in before the first reading, and both after the motor, as they
        // refer to its port.
        hub.Say(SilentHub.Line(new MessagePortInputFormatCombined(0, Port, 0x80, 3)));
        hub.Say(reading);

        block = (IInstructionBlock)BlockModelFactory.CreateBlock("TachoMotorSpeed");
        var value = (IDataBlock)BlockModelFactory.CreateBlock("TachoMotorGetSpeed");
        value.Parameters[0].DefaultValueProvider.SetValue((float)Port);
        block.Parameters[0].DefaultValueProvider.SetValue((float)Port);
        speed = value.ParameterValueProvider!;
        thread = new StripExecutionThread(block, ExecutionEngine.Instance.RootScope);
        // This pattern also rejects null and a 50 of another type than float.
        if (ReadSpeed() is not 50f)
            throw new InvalidOperationException("The motor's speed doesn't reach the program.");

        // No step of the world lies between the two counts, so the check passes only if the
        // command reaches the plugin within RunMotor itself.
        var commandsBefore = hub.Plugin.CommandCount;
        RunMotor();
        if (hub.Plugin.CommandCount == commandsBefore)
            throw new InvalidOperationException("The packet isn't at the plugin at the end of the block's step.");
    }

    [GlobalCleanup]
    public void EndApp() => App.World.Dispose();

    [Benchmark]
    public void RunMotor()
    {
        block.InstructionDefinition.Interpreter!.Execute(block, thread, static () => { });
        // Each command is answered with Completed at once, so no run starts while an earlier one
        // still waits for its feedback.
        motor.DidReceiveFeedback(Completed);
    }

    [Benchmark]
    public void TakeReading() => hub.Say(reading);

    [Benchmark]
    public object? ReadSpeed() => speed.Evaluate(ExecutionEngine.Instance.RootScope);
}
