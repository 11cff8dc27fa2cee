using System.Globalization;
using KivoDeviceSDK;
using Modules.SnapSystem;
using Pivra.Ble.Messages.Hub;
using Pivra.Tests.Device;
using Programming;
using StandIns.Archives;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Coding.Hardware;

/// <summary>Base of tests in which blocks drive a simulated hub that is ready. Programs don't stream readings by themselves: see <see cref="Open"/>.</summary>
public abstract class HardwareTest : HubTest
{
    /// <param name="plugged">What is on the hub's sockets besides its built-in devices.</param>
    protected HardwareTest(HubModel model, params (Socket Socket, IoType Type)[] plugged)
        : base(model, AppResources.Load())
    {
        foreach (var (socket, type) in plugged)
            Hub.Plug(socket, type);
        ArchiveUtil.Register(World.Platform.NativeClasses);
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        Device = Find<KivoDevice>();
        Connect(Device);
        World.StepSeconds(0.5);
        Sent.Clear();
    }

    protected KivoDevice Device { get; }

    protected static ExecutionEngine Engine => ExecutionEngine.Instance;

    protected static ExecutionManager Manager => ExecutionManager.Instance;

    /// <summary>Starts a strip of its own for each block.</summary>
    protected static void Run(params IBlock[] blocks)
    {
        var strips = blocks.Select(Headed).ToArray();
        Engine.RootScope.SetTemplate(ExecutionScopeTemplate.Create(strips, [], null));
        Manager.GlobalStart();
    }

    /// <summary>Makes the block that a text names, followed by its literals: "TachoMotorSpeed 2 50".</summary>
    protected static IBlock Instruction(string text) => Block(text);

    protected static IDataBlock Value(string text) => (IDataBlock)Block(text);

    /// <summary>What the app has sent since it was last asked: each message without its length and its hub.</summary>
    protected string TakeSent()
    {
        var sent = string.Join(", ", Sent.Select(message => BitConverter.ToString(message.unparse()[2..]).Replace('-', ' ')));
        Sent.Clear();
        return sent;
    }

    /// <summary>Runs the block in each line, and compares what the hub gets with what follows behind the bar.</summary>
    protected void ExpectOnWire(string table)
    {
        var lines = table.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(lines, lines.Select(line =>
        {
            var instruction = line[..line.IndexOf('|')];
            return $"{instruction}| {SendBy(instruction)}".TrimEnd();
        }));
    }

    /// <summary>Runs a block, and stops it again.</summary>
    /// <returns>What it has sent.</returns>
    protected string SendBy(string instruction)
    {
        Run(Instruction(instruction));
        World.Step(3);
        var sent = TakeSent();
        Manager.GlobalStop();
        World.StepSeconds(0.1);
        Sent.Clear();
        return sent;
    }

    private static IInstructionBlock Headed(IBlock block)
    {
        var head = (IInstructionBlock)BlockModelFactory.CreateBlock("Start");
        SnapSystemFacade.AttachSnapPoint(block.AnchorSnapPoint!, head.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);
        return head;
    }

    private static IBlock Block(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var block = BlockModelFactory.CreateBlock(words[0]);
        for (var i = 1; i < words.Length; i++)
            block.Parameters[i - 1].DefaultValueProvider.SetValue(Literal(words[i]));
        return block;
    }

    private static object Literal(string word) =>
        bool.TryParse(word, out var truth) ? truth : float.Parse(word, CultureInfo.InvariantCulture);
}
