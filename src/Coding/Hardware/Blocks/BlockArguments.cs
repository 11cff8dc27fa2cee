namespace Programming.AtomicBlocks;

/// <summary>
/// The values of a block's parameters, read when they are asked for. Whatever a child plugs in, 1 / 0 too, they come
/// within limits that arithmetic and hubs can take.
/// </summary>
/// <param name="First">The parameter that counts as number 0: blocks that name a port have it before their values.</param>
internal readonly record struct BlockArguments(IReadOnlyList<IParameter> Parameters, IValueReadAccess Scope, int First = 0)
{
    private const int FullPower = 100;

    public float Number(int index) => Parameters[First + index].NumberValue(Scope);

    /// <summary>Halves are rounded away from zero.</summary>
    public int Whole(int index) => Parameters[First + index].IntValue(Scope);

    public bool Truth(int index) => Parameters[First + index].BooleanValue(Scope);

    /// <summary>A speed or a power, from −100 to 100.</summary>
    public int Percent(int index) => Math.Clamp(Whole(index), -FullPower, FullPower);

    /// <summary>Seconds as milliseconds.</summary>
    public int Milliseconds(int index) => ToMilliseconds(Number(index));

    /// <summary>Seconds, first rounded to whole ones, as milliseconds.</summary>
    public int MillisecondsOfWholeSeconds(int index) => ToMilliseconds(Whole(index));

    private static int ToMilliseconds(float seconds) => Rounding.HalfToEven(seconds * 1000);
}
