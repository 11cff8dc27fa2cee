using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Drawing.Frames;

/// <summary>One axis of a picture that is shown in another size: which of its own pixels mix into each that is seen.</summary>
/// <param name="own">How many pixels the picture has along it.</param>
internal readonly struct ScaledAxis(int own, int shown, bool isBackwards)
{
    /// <summary>Shares of a mixture are counted in parts of it.</summary>
    public const int Whole = 256;

    private readonly float step = (float)own / shown;

    /// <returns>The first of two neighbours, and the share of the second.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public (Vector<int> First, Vector<int> ShareOfSecond) At(Vector<int> pixels)
    {
        // The centre of each lies somewhere between two centres, or beyond the outermost.
        var (half, last) = (new Vector<float>(0.5f), new Vector<float>(own - 1));
        var places = Vector.Min(Vector.Max(((Vector.ConvertToSingle(pixels) + half) * step) - half, Vector<float>.Zero), last);
        if (isBackwards)
            places = last - places;
        var firsts = Vector.Min(Vector.ConvertToInt32(places), new Vector<int>(Math.Max(own - 2, 0)));
        return (firsts, Vector.ConvertToInt32((places - Vector.ConvertToSingle(firsts)) * Whole));
    }
}
