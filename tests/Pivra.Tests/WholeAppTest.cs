using System.Globalization;
using Desktop;
using Engine.Objects;
using Engine.Platform;

namespace Pivra.Tests;

/// <summary>Base of tests of the whole app. Each gets it at the splash of its very first start, and fails as an <see cref="AppTest"/> does.</summary>
public abstract class WholeAppTest : IDisposable
{
    protected WholeAppTest(PlatformIdentity? platform = null, bool toLevelSelect = false)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Whole = new HeadlessApp(platform, toLevelSelect);
    }

    protected HeadlessApp Whole { get; }

    /// <summary>Another after each restart.</summary>
    protected World World => Whole.World;

    public virtual void Dispose()
    {
        Whole.Dispose();
        Assert.False(Whole.Faults.Any(), string.Join('\n', Whole.Faults));
    }
}
