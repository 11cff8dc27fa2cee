using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Engine.Objects;
using Pivra;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Ble;

namespace Bench.Coding;

/// <summary>From the factory's call to its completion, aim under 200 ms. The first time in a process includes compiling it all.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1, id: "First")]
[SimpleJob(RunStrategy.Monitoring, warmupCount: 3, iterationCount: 10, id: "Again")]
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
