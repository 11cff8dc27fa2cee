/*
 * Listens to the engine's instruction hook and passes a line of text to say for block starts of
 * the program. OnInstruction drops other events, starts afresh when the run has changed, holds
 * back frequent repeats, and then describes the block with its parameters. The strips and told
 * collections belong to one run and are cleared by BeginRun. The hook stays attached until Dispose
 * is called.
 */
using System.Globalization;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>
/// For developers: tells each block that starts, with its values and the letter of its strip, as in "0.52 s  A  WaitForTrue
/// (LessThanOperator (VisionProximitySensor) 5)". A block that starts again and again is told of a few times a second,
/// with how often that was.
/// </summary>
public sealed class BlockTrace : IDisposable
{
    /// <summary>
    /// The least time between two lines about the same block, in seconds.
    /// </summary>
    private const double Pause = 0.25;

    private readonly Action<string> say;
    private readonly List<IExecutionStripID> strips = [];
    private readonly Dictionary<string, Told> told = [];
    private Execution? run;
    private double start;

    public BlockTrace(Action<string> say)
    {
        this.say = say;
        ExecutionEngine.Instance.InstructionExecutionHook += OnInstruction;
    }

    private static double Now => App.World.Clock.RealTime;

    public void Dispose() => ExecutionEngine.Instance.InstructionExecutionHook -= OnInstruction;

    /// <summary>
    /// The hook gives only a name, so the block is looked up on the canvas. If none has that name,
    /// the name itself is told.
    /// </summary>
    private static string Describe(string blockName)
    {
        var onCanvas = SnapSystemFacade.RealSnapBlockWorld.GetBlocksSatisfying(block => block.Name() == blockName);
        return onCanvas.FirstOrDefault() is IBlock block ? Describe(block) : blockName;
    }

    private static string Describe(IBlock block) => string.Join(' ', block.Parameters.Select(Describe).Prepend(block.Definition.TypeName));

    /// <summary>
    /// A connected block is described in parentheses, with its own parameters in turn. An empty
    /// socket gives the default value, formatted the same in every culture.
    /// </summary>
    private static string Describe(IParameter parameter)
    {
        var socket = parameter.Block.GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(parameter.Position));
        return socket is { IsConnected: true, ConnectedTo.SnapBlock: IBlock value }
            ? $"({Describe(value)})"
            : Convert.ToString(parameter.DefaultValueProvider.Value, CultureInfo.InvariantCulture)!;
    }

    private void OnInstruction(ExecutionType executionType, string blockName, bool isStarting, EngineObject? view, IExecutionStripID? strip)
    {
        if (!isStarting || executionType != ExecutionType.Program)
            return;

        // A new run is noticed at its first block start, so its times count from there.
        if (ExecutionEngine.Instance.CurrentExecution != run)
            BeginRun();

        // A block not yet told of in this run gives a Count of 0, so its first start gets through.
        var last = told.GetValueOrDefault(blockName);
        if (last.Count > 0 && Now - last.Time < Pause)
        {
            // Time stays that of the last line, so steady repeats can't put off the next one
            // forever. With starts at 0, 0.1, 0.2 and 0.3 s, lines come at 0 and 0.3, and the
            // second ends in "× 3" for the first three starts.
            told[blockName] = last with { Count = last.Count + 1 };
            return;
        }

        told[blockName] = new Told(Now, 1);
        var times = last.Count > 1 ? $"  × {last.Count}" : "";
        say(string.Create(CultureInfo.InvariantCulture, $"{Now - start,6:0.00} s  {LetterOf(strip!)}  {Describe(blockName)}{times}"));
    }

    private void BeginRun()
    {
        run = ExecutionEngine.Instance.CurrentExecution;
        start = Now;
        strips.Clear();
        told.Clear();
    }

    private char LetterOf(IExecutionStripID strip)
    {
        if (!strips.Contains(strip))
            strips.Add(strip);
        // Letters follow the order in which strips are first told of, and begin again after Z: the
        // 27th has index 26, and 26 % 26 gives A.
        return (char)('A' + strips.IndexOf(strip) % 26);
    }

    private readonly record struct Told(double Time, int Count);
}
