namespace Engine.Geometry;

/// <summary>Values that seem random but change smoothly from place to place, and are the same in every run.</summary>
public static class Noise
{
    /// <summary>Gradient noise from 0 to 1, with hills about one unit wide. It is 0.5 where both coordinates are whole.</summary>
    public static float At(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (right, up) = (x - column, y - row);
        var below = float.Lerp(Slope(column, row, right, up), Slope(column + 1, row, right - 1, up), Soften(right));
        var above = float.Lerp(Slope(column, row + 1, right, up - 1), Slope(column + 1, row + 1, right - 1, up - 1), Soften(right));

        // Slopes of length 1 reach √½ at the most.
        return Math.Clamp(0.5f + float.Lerp(below, above, Soften(up)) * MathF.Sqrt(0.5f), 0, 1);
    }

    private static float Soften(float share) => share * share * share * (share * (share * 6 - 15) + 10);

    /// <summary>The height, some way from a grid point, of the tilted plane that belongs to that point.</summary>
    private static float Slope(int column, int row, float right, float up)
    {
        var mixed = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        mixed = (mixed ^ mixed >> 15) * 0x2C1B3C6D;
        mixed = (mixed ^ mixed >> 12) * 0x297A2D39;
        var (sin, cos) = MathF.SinCos((mixed >> 16) * (MathF.Tau / 65536));
        return cos * right + sin * up;
    }
}
