namespace Modules.Common.Extensions;

public static class FloatExtensions
{
    /// <summary>Equal but for rounding: within a millionth of the larger one.</summary>
    public static bool Approximately(this float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
