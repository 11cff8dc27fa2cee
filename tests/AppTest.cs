using System.Globalization;
using Engine.Objects;
using Engine.Resources;

namespace Testing;

/// <summary>
/// Base of tests that need a running app: each gets a fresh one on a stepped clock. A test fails when it leaves errors
/// in the engine's log, where exceptions of hooks and routines end up; one that expects them calls <c>ClearErrors</c>.
/// It also fails when it has looked up a key that the language hasn't got.
/// </summary>
public abstract class AppTest : IDisposable
{
    /// <param name="resources"><see cref="Shipped.Load"/> where the test needs what ships.</param>
    protected AppTest(ResourceLibrary? resources = null)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        World = World.CreateStepped(new WorldSetup { Random = new Random(1), Resources = resources ?? new ResourceLibrary() });
        App.Start(World, Shipped.Blueprints);
    }

    protected World World { get; }

    public virtual void Dispose()
    {
        World.Dispose();
        var keysWithoutText = Tovmark.Localization.Localization.MissedKeys;
        App.End();
        Assert.Empty(keysWithoutText);
        Assert.Empty(World.Log.Errors);
    }
}
