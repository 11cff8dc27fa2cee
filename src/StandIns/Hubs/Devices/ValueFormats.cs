namespace StandIns.Hubs.Devices;

internal static class ValueFormats
{
    /// <summary>
    /// How far its values go either way. All are powers of two that a float holds exactly, so that whoever scales a
    /// value onto the same range gets the same value.
    /// </summary>
    public static float Reach(this ValueFormat format) => format switch
    {
        ValueFormat.Bits8 => 1 << 7,
        ValueFormat.Bits16 => 1 << 15,
        _ => 1 << 23,
    };

    /// <summary>How many digits it takes to show a value.</summary>
    public static int Figures(this ValueFormat format) => format switch
    {
        ValueFormat.Bits8 => 3,
        ValueFormat.Bits16 => 5,
        _ => 8,
    };
}
