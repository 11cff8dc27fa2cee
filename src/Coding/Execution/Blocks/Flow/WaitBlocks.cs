/*
 * Supplies the readiness tests of two waits: one passes when enough time has gone by on the
 * world's clock, the other when its condition holds.
 */
using Pivra;

namespace Programming.AtomicBlocks;

/// <summary>A time beyond what dates can express never comes.</summary>
internal sealed class WaitForTimeInstruction : WaitInstruction
{
    protected override Func<bool> Readiness(IParameter parameter, IValueReadAccess scope)
    {
        // Read once, at the start: 1.5 seconds become 1500 milliseconds.
        var milliseconds = Rounding.ToWhole(parameter.NumberValue(scope) * 1000.0);
        var clock = App.World.Clock;
        var start = clock.UtcNow;
        return () => (clock.UtcNow - start).TotalMilliseconds >= milliseconds;
    }
}

internal sealed class WaitForTrueInstruction : WaitInstruction
{
    protected override Func<bool> Readiness(IParameter parameter, IValueReadAccess scope) => () => parameter.BooleanValue(scope);
}
