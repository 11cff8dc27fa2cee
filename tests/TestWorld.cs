using System.Collections.Concurrent;
using System.Reflection;
using Engine.Logging;
using Engine.Objects;
using Xunit.v3;

[assembly: Testing.TestWorld.Check]

namespace Testing;

/// <summary>
/// Worlds for tests. Exceptions of hooks and routines only end up in a world's log, so a test fails when it leaves errors
/// there. One that expects some takes them out.
/// </summary>
internal static class TestWorld
{
    private static readonly ConcurrentDictionary<string, ConcurrentBag<EngineLog>> LogsByTest = new();

    /// <summary>On a stepped clock.</summary>
    public static World Create(WorldSetup? setup = null) => Watch(World.CreateStepped(setup));

    /// <summary>For a world that the code under test has made.</summary>
    public static World Watch(World world)
    {
        LogsByTest.GetOrAdd(TestContext.Current.Test!.UniqueID, _ => []).Add(world.Log);
        return world;
    }

    public static LogEntry[] TakeErrors(this World world)
    {
        LogEntry[] errors = [.. world.Log.Errors];
        world.Log.ClearErrors();
        return errors;
    }

    [AttributeUsage(AttributeTargets.Assembly)]
    public sealed class CheckAttribute : BeforeAfterTestAttribute
    {
        public override void After(MethodInfo methodUnderTest, IXunitTest test)
        {
            if (LogsByTest.TryRemove(test.UniqueID, out var logs))
                Assert.Empty(logs.SelectMany(log => log.Errors));
        }
    }
}
