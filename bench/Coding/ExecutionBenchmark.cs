using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;
using Programming;

namespace Bench.Coding;

/// <summary>
/// Long loops over ten blocks that complete at once, without views or hooks: aim under 500 ns for a block, within 20 % of
/// that with 100 strips, no slice longer than 10 ms by more than one step, and garbage only for the thread of each pass.
/// </summary>
[MemoryDiagnoser]
public class ExecutionBenchmark
{
    private const int BlocksInLoop = 10;
    private const int Passes = 200_000;

    private int slices;
    private int longSlices;
    private Execution execution = null!;
    private ExecutionScope scope = null!;

    [Params(1, 100)]
    public int Strips { get; set; }

    [GlobalSetup]
    public void MakeProgram()
    {
        App.Start(new World(new WorldSetup { Resources = AppResources.Load() }));
        App.World.CreateObject("AppManagers").AddComponent<AppManagers>(managers => managers.ManagerTypes =
        [
            typeof(SnapBlockManager), typeof(SnapSystemFacade), typeof(Dispatcher), typeof(PlayCanvasValueChannel),
            typeof(ExecutionEnvironmentValueChannel), typeof(ExecutionEngine), typeof(ExecutionManager),
        ]);

        scope = ExecutionEngine.Instance.RootScope;
        ExecutionEngine.Instance.RootScope.SetTemplate(ExecutionScopeTemplate.Create(Enumerable.Range(0, Strips).Select(_ => MakeStrip()), [], null));
        execution = ExecutionManager.Instance.SetNewRootExecution();
    }

    [GlobalCleanup]
    public void EndApp()
    {
        Console.WriteLine($"// {longSlices} of {slices} slices took over 10.05 ms: as often as the machine had something else to do");
        App.End();
    }

    [Benchmark(OperationsPerInvoke = Passes * BlocksInLoop)]
    public void RunBlocks()
    {
        scope.Start(parentThread: null);
        while (scope.HasAnyActivities)
        {
            var start = App.World.Clock.ReadStopwatch();
            execution.RunForAWhile();
            slices++;
            if ((App.World.Clock.ReadStopwatch() - start).TotalMilliseconds > 10.05)
                longSlices++;
        }
    }

    private IInstructionBlock MakeStrip()
    {
        var start = Make("Start", BlockShape.Start);
        var loop = Make("CountLoop", BlockShape.Loop, [new ParameterDefinition("times", ParameterValueType.Number, defaultValue: Passes / Strips)], lanes: 1);
        var last = Join(start, "flow_out", loop);
        last = Join(last, "inner_start_0", Make("Start", BlockShape.Regular));
        for (var i = 1; i < BlocksInLoop; i++)
            last = Join(last, "flow_out", Make("Start", BlockShape.Regular));
        return start;
    }

    private static IInstructionBlock Make(string typeName, BlockShape shape, ParameterDefinition[]? parameters = null, int lanes = 0) =>
        BlockModelFactory.CreateInstruction(
            new InstructionBlockDefinition(typeName, Category.FlowControl, shape, parameters ?? [], false, 0, PaletteVisibilityMode.Always, lanes, null));

    private static IInstructionBlock Join(IInstructionBlock placed, string pointName, IInstructionBlock next)
    {
        SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, placed.GetSnapPointByName(pointName)!);
        return next;
    }
}
