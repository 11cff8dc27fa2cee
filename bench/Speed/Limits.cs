using System.Drawing;

namespace Speed;

/// <summary>What the size of the whole window decides. Those of a small one hold for all up to it.</summary>
/// <param name="Late">Frames.</param>
/// <param name="Slowest">In milliseconds.</param>
/// <param name="Memory">In megabytes.</param>
internal sealed record Limits(int Late, int Slowest, int Memory)
{
    public static Limits For(Size window) => (window.Width * window.Height) switch
    {
        <= 1760 * 800 => new(Late: 4, Slowest: 25, Memory: 280),
        <= 2560 * 1600 => new(Late: 4, Slowest: 25, Memory: 400),
        _ => new(Late: 40, Slowest: 40, Memory: 550),
    };
}
