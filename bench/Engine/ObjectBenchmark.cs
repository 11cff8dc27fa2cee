/*
 * Measures a whole life of 1,000 objects, from creation under a common parent, through three
 * components each, to destruction and one frame of the world. Each call makes its own parent and
 * destroys it again.
 */
using BenchmarkDotNet.Attributes;

using Engine.Objects;

namespace Bench.Engine;

/// <summary>Making and destroying 1,000 objects of three components each: aim under 2 ms.</summary>
[MemoryDiagnoser]
public class ObjectBenchmark
{
    private readonly World world = World.CreateStepped();

    [Benchmark]
    public void MakeAndDestroy()
    {
        var parent = world.CreateObject("parent");
        for (var i = 0; i < 1000; i++)
        {
            var made = world.CreateObject("object", parent.Transform);
            made.AddComponent<One>();
            made.AddComponent<Two>();
            made.AddComponent<Three>();
        }

        foreach (var child in parent.Transform.Children)
            world.Destroy(child.Object);
        world.Destroy(parent);
        // Belongs to the measurement, so that work the destruction leaves to the frame is counted
        // too.
        world.RunFrame();
    }

    /// <summary>
    /// The three components differ in what they override: nothing, OnUpdate or OnEnabled.
    /// </summary>
    private sealed class One : Component;

    private sealed class Two : Component
    {
        protected override void OnUpdate()
        {
        }
    }

    private sealed class Three : Component
    {
        protected override void OnEnabled()
        {
        }
    }
}
