using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Pivra;
using Programming;
using StandIns;
using StandIns.Archives;
using StandIns.Ble;
using StandIns.Permissions;

namespace Bench.Coding;

/// <summary>From the factory's call to its completion, aim under 200 ms. Run it alone, or "First" isn't the first time.</summary>
[Config(typeof(FirstAndAgain))]
public class FacadeBenchmark
{
    private World world = null!;

    [IterationSetup]
    public void StartApp()
    {
        world = World.CreateStepped(new WorldSetup { Resources = AppResources.Load() });
        App.Start(world, AppResources.ListBlueprints());
        ArchiveUtil.Register(world.Platform.NativeClasses);
        _ = new BlePlugin(world, new Phone());
        _ = new PermissionsPlugin(world, new Phone());
    }

    [IterationCleanup]
    public void EndApp() => world.Dispose();

    [Benchmark]
    public void Create()
    {
        var isDone = false;
        ZIBFactory.CreateZIB(new DefaultPersistence(), _ => isDone = true, null);
        // Time passes in this world only by stepping, so the loop drives the start itself. If the
        // callback hasn't come when StepUntil gives up, the run fails instead of reporting a time.
        if (!world.StepUntil(() => isDone))
            throw new InvalidOperationException("The coding component didn't start.");
    }
}
