using System.Globalization;
using Engine.Objects;

namespace Pivra.Tests;

/// <summary>
/// Base of tests that need a running app: each gets a fresh one on a stepped clock. A test fails when it leaves errors
/// in the engine's log, where exceptions of hooks and routines end up; one that expects them calls <c>ClearErrors</c>.
/// </summary>
public abstract class AppTest : IDisposable
{
    protected AppTest()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        App.Start(World);
    }

    protected World World { get; } = World.CreateStepped();

    public virtual void Dispose()
    {
        World.Dispose();
        App.End();
        Assert.Empty(World.Log.Errors);
    }
}
