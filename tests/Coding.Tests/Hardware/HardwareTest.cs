using System.Globalization;
using Coding.Tests.Device;
using KivoDeviceSDK;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;
using StandIns.Archives;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Hardware;

/// <summary>Base of tests in which blocks drive a simulated hub that is ready.</summary>
public abstract class HardwareTest : HubTest
{
    /// <param name="plugged">What is on the hub's sockets besides its built-in devices.</param>
    protected HardwareTest(HubModel model, params (Socket Socket, IoType Type)[] plugged)
        : base(model, Shipped.Load())
    {
        foreach (var (socket, type) in plugged)
            Hub.Plug(socket, type);
        ArchiveUtil.Register(World.Platform.NativeClasses);
        World.AddPermissionsPlugin();
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        Device = Find<KivoDevice>();
        Connect(Device);
        World.StepSeconds(0.5);
        Sent.Clear();
    }

    protected KivoDevice Device { get; }

    protected static ExecutionEngine Engine => ExecutionEngine.Instance;

    protected static ExecutionManager Manager => ExecutionManager.Instance;

    /// <summary>Opens a project with such blocks on its canvas, so that the hub reports what they read.</summary>
    protected void Open(params string[] typeNames)
    {
        var values = typeNames.Select(typeName => new Positioned<PDataBlock>(new PDataBlock(typeName), default)).ToList();
        CanvasHandler.Instance.RunAllBlockVisitors(new PProject(null, null!, new PProgram(new PCanvas(null, values, null), null, null, null), null, null));
        World.StepSeconds(0.3);
    }

    /// <summary>Plays a program of one strip.</summary>
    protected static void Play(params string[] instructions)
    {
        var last = BlockModelFactory.CreateBlock("Start");
        Engine.RootScope.SetTemplate(ExecutionScopeTemplate.Create([(IInstructionBlock)last], [], null));
        foreach (var next in instructions.Select(Block))
        {
            SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, last.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);
            last = next;
        }

        Manager.GlobalStart();
    }

    /// <summary>What the app has sent since it was last asked: each message without its length and its hub.</summary>
    protected string TakeSent()
    {
        var sent = string.Join(", ", Sent.Select(message => BitConverter.ToString(message.unparse()[2..]).Replace('-', ' ')));
        Sent.Clear();
        return sent;
    }

    /// <summary>Compares the value of the block in each line with what follows behind the bar.</summary>
    protected static void ExpectValues(string table) => Expect(table, value => $"{Evaluate(value)}");

    protected static object? Evaluate(string value) => Evaluate(Block(value));

    protected static object? Evaluate(IBlock value) => ((IDataBlock)value).ParameterValueProvider!.Evaluate(Engine.RootScope);

    /// <summary>Runs the block in each line, and compares what the hub gets with what follows behind the bar.</summary>
    protected void ExpectOnWire(string table) => Expect(table, SendBy);

    /// <summary>Runs a block, and stops it again.</summary>
    /// <returns>What it has sent.</returns>
    protected string SendBy(string instruction)
    {
        Play(instruction);
        World.Step(3);
        var sent = TakeSent();
        Manager.GlobalStop();
        World.StepSeconds(0.1);
        Sent.Clear();
        return sent;
    }

    /// <summary>Makes the block that a text names, followed by its literals: "TachoMotorSpeed 2 50".</summary>
    protected static IBlock Block(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var block = BlockModelFactory.CreateBlock(words[0]);
        for (var i = 1; i < words.Length; i++)
            block.Parameters[i - 1].DefaultValueProvider.SetValue(Literal(words[i]));
        return block;
    }

    private static void Expect(string table, Func<string, string> run)
    {
        var lines = table.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(lines, lines.Select(line =>
        {
            var block = line[..line.IndexOf('|')];
            return $"{block}| {run(block)}".TrimEnd();
        }));
    }

    private static object Literal(string word) =>
        bool.TryParse(word, out var truth) ? truth : float.Parse(word, CultureInfo.InvariantCulture);
}
