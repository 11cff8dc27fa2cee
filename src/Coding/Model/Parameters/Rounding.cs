namespace Programming;

/// <summary>
/// The ways in which programs turn numbers into whole ones. What lies beyond the range of an int becomes its nearest end.
/// </summary>
internal static class Rounding
{
    /// <summary>2.5 gives 3, −2.5 gives −3.</summary>
    public static int HalfAwayFromZero(double value) => (int)ToWhole(value);

    /// <summary>As <see cref="HalfAwayFromZero"/>, but of any size.</summary>
    public static double ToWhole(double value) => Math.Round(value, MidpointRounding.AwayFromZero);

    /// <summary>2.5 gives 2, 3.5 gives 4.</summary>
    public static int HalfToEven(double value) => (int)Math.Round(value, MidpointRounding.ToEven);

    /// <summary>2.9 gives 2, −2.9 gives −2.</summary>
    public static int TowardsZero(double value) => (int)value;
}
