/*
 * Measures a frame of a world with 10,000 objects, made up of 100 groups with 99 children each. In
 * every group five children count in OnUpdate and five run an endless routine, so 500 of each work
 * in a frame, and the other objects only have to be passed over cheaply.
 */
using System.Collections;
using BenchmarkDotNet.Attributes;
using Engine.Objects;

namespace Bench.Engine;

/// <summary>A steady frame of a large world: aim under 0.1 ms, nothing allocated.</summary>
[MemoryDiagnoser]
public class FrameBenchmark
{
    private readonly World world = World.CreateStepped();

    [GlobalSetup]
    public void FillWorld()
    {
        for (var i = 0; i < 100; i++)
        {
            var group = world.CreateObject("group").Transform;
            for (var j = 0; j < 99; j++)
            {
                var made = world.CreateObject("object", group);
                if (j < 5)
                    made.AddComponent<Updating>();
                else if (j < 10)
                    made.AddComponent<Running>();
            }
        }

        // The first frame runs here, so that a measured one finds the world already started.
        world.RunFrame();
    }

    [Benchmark]
    public void Frame() => world.RunFrame();

    private sealed class Updating : Component
    {
        private int count;

        protected override void OnUpdate() => count++;
    }

    private sealed class Running : Component
    {
        protected override void OnCreated() => StartRoutine(Count());

        /// <summary>
        /// Never ends, so one enumerator lasts for the whole run, and yielding null creates no
        /// object.
        /// </summary>
        private static IEnumerator Count()
        {
            while (true)
                yield return null;
        }
    }
}
