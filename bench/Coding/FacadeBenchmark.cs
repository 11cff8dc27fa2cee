using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Engine.Objects;
using Pivra;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Ble;

namespace Bench.Coding;

/// <summary>From the factory's call to its completion, in a process that has never done it: aim under 200 ms.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1)]
public class FacadeBenchmark
{
    private World world = null!;

    [IterationSetup]
    public void StartApp()
    {
        world = World.CreateStepped(new WorldSetup { Resources = AppResources.Load() });
        App.Start(world);
        ArchiveUtil.Register(world.Platform.NativeClasses);
        _ = new BlePlugin(world, new Phone());
    }

    [IterationCleanup]
    public void EndApp() => world.Dispose();

    [Benchmark]
    public void Create()
    {
        var isDone = false;
        ZIBFactory.CreateZIB(new DefaultPersistence(), _ => isDone = true, null);
        if (!world.StepUntil(() => isDone))
            throw new InvalidOperationException("The coding component didn't start.");
    }
}
