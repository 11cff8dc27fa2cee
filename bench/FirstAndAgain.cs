/*
 * Gives each benchmark two jobs within the running process, one for the first call and one for
 * later calls.
 */
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.NoEmit;

namespace Bench;

/// <summary>In this process, whose libraries are precompiled like the app's.</summary>
internal sealed class FirstAndAgain : ManualConfig
{
    public FirstAndAgain()
    {
        var here = Job.Default.WithToolchain(InProcessNoEmitToolchain.Instance);
        // A cold start has no warm-up, so the single iteration includes loading and compiling on
        // first use.
        AddJob(here.WithStrategy(RunStrategy.ColdStart).WithIterationCount(1).WithId("First"));
        AddJob(here.WithStrategy(RunStrategy.Monitoring).WithWarmupCount(3).WithIterationCount(10).WithId("Later"));
    }
}
