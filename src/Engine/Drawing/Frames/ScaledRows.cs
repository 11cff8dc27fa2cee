using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>Reads a part of a picture, row by row, in the size in which it is shown. It smooths like Skia, but several times as fast.</summary>
internal unsafe ref struct ScaledRows
{
    public const int MostColumns = 1024;

    /// <summary>The length of the memory that it works in.</summary>
    public const int Room = 5 * MostColumns;

    private readonly PixelBuffer picture;
    private readonly SKRectI place;
    private readonly SKRectI part;
    private readonly bool isRough;
    private readonly bool isPickedInVectors;
    private readonly ScaledAxis downwards;

    /// <summary>For each column the first of the two that it is mixed from, and the share of the second.</summary>
    private readonly int* firsts;
    private readonly int* shares;

    /// <summary>Two neighbours in their new width: the next row is often mixed from the same, or from one of them.</summary>
    private readonly int* even;
    private readonly int* odd;
    private readonly int* spare;
    private (int Row, bool IsClear) inEven = (-1, true);
    private (int Row, bool IsClear) inOdd = (-1, true);

    /// <param name="part">What is wanted of the picture's place, no wider than <see cref="MostColumns"/>.</param>
    /// <param name="room">Memory of the length of <see cref="Room"/>.</param>
    public ScaledRows(in PictureCopy copy, SKRectI part, int* room)
    {
        (picture, place, isRough, this.part) = (copy.Plain, copy.Place, copy.IsRough, part);
        isPickedInVectors = Vector256.IsHardwareAccelerated && copy.Mirror.X > 0 && picture.Width <= 2 * place.Width;
        firsts = room;
        shares = room + MostColumns;
        even = room + (2 * MostColumns);
        odd = room + (3 * MostColumns);
        spare = room + (4 * MostColumns);
        downwards = new ScaledAxis(picture.Height, place.Height, copy.Mirror.Y < 0);
        SetColumns(new ScaledAxis(picture.Width, place.Width, copy.Mirror.X < 0));
    }

    /// <returns>Nothing where all is clear. It holds until the next one is asked for.</returns>
    public ReadOnlySpan<int> At(int y)
    {
        var (first, share) = downwards.At(new Vector<int>(y - place.Top));
        if (isRough)
            return Nearest(first[0] + Rounded(share)[0]);

        Scale(first[0]);
        Scale(Math.Min(first[0] + 1, picture.Height - 1));
        if (inEven.IsClear && inOdd.IsClear)
            return [];

        if (first[0] % 2 == 0)
            MixRows(even, odd, Twice(share));
        else
            MixRows(odd, even, Twice(share));
        return new ReadOnlySpan<int>(spare, part.Width);
    }

    /// <returns>0 or 1.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<int> Rounded(Vector<int> shares) => shares + new Vector<int>(ScaledAxis.Whole / 2) >> 8;

    /// <summary>Two colour channels are mixed at once, each in a half of a number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<int> Twice(Vector<int> shares) => shares | shares << 16;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector<int> Mix(Vector<int> first, Vector<int> second, Vector<int> shareOfSecond)
    {
        var (low, half) = (new Vector<ushort>(0xff), new Vector<ushort>(ScaledAxis.Whole / 2));
        var (a, b, shareOfB) = (Vector.AsVectorUInt16(first), Vector.AsVectorUInt16(second), Vector.AsVectorUInt16(shareOfSecond));
        var shareOfA = new Vector<ushort>(ScaledAxis.Whole) - shareOfB;
        var blueAndRed = ((a & low) * shareOfA) + ((b & low) * shareOfB) + half >>> 8;
        var greenAndOpacity = ((a >>> 8) * shareOfA) + ((b >>> 8) * shareOfB) + half & ~low;
        return Vector.AsVectorInt32(blueAndRed | greenAndOpacity);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private readonly void SetColumns(ScaledAxis across)
    {
        for (var i = 0; i < part.Width; i += Vector<int>.Count)
        {
            var (first, share) = across.At(Vector.CreateSequence(part.Left - place.Left + i, 1));
            (isRough ? first + Rounded(share) : first).Store(firsts + i);
            Twice(share).Store(shares + i);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private readonly void MixRows(int* upper, int* lower, Vector<int> shareOfLower)
    {
        for (var i = 0; i < part.Width; i += Vector<int>.Count)
            Mix(Vector.Load(upper + i), Vector.Load(lower + i), shareOfLower).Store(spare + i);
    }

    private ReadOnlySpan<int> Nearest(int number)
    {
        Scale(number);
        var isEven = number % 2 == 0;
        return (isEven ? inEven : inOdd).IsClear ? [] : new ReadOnlySpan<int>(isEven ? even : odd, part.Width);
    }

    /// <summary>Brings one of the picture's own rows to its new width, unless it is there.</summary>
    private void Scale(int number)
    {
        ref var known = ref number % 2 == 0 ? ref inEven : ref inOdd;
        if (known.Row == number)
            return;

        var row = (int*)(picture.Address + ((nint)number * picture.RowBytes));
        var scaled = number % 2 == 0 ? even : odd;
        var (start, end) = (Math.Min(firsts[0], firsts[part.Width - 1]), Math.Max(firsts[0], firsts[part.Width - 1]) + 2);
        known = (number, !new ReadOnlySpan<int>(row + start, Math.Min(end, picture.Width) - start).ContainsAnyExcept(0));
        if (known.IsClear)
            new Span<int>(scaled, part.Width).Clear();
        else
            Scale(row, scaled);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private readonly void Scale(int* row, int* scaled)
    {
        var i = isPickedInVectors ? PickInVectors(row, scaled) : 0;
        var toSecond = isRough ? 0 : Math.Min(1, picture.Width - 1);
        for (; i < part.Width; i++)
        {
            var first = row + firsts[i];
            (scaled[i], spare[i]) = (first[0], first[toSecond]);
        }

        for (i = 0; !isRough && i < part.Width; i += Vector<int>.Count)
            Mix(Vector.Load(scaled + i), Vector.Load(spare + i), Vector.Load(shares + i)).Store(scaled + i);
    }

    /// <summary>Of a picture that isn't shrunk to less than a half, four neighbours come from eight.</summary>
    /// <returns>How many it has picked. Further ones would reach beyond the row.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private readonly int PickInVectors(int* row, int* scaled)
    {
        var isLeft = Vector256.Create(-1, -1, -1, -1, 0, 0, 0, 0);
        var i = 0;
        for (; i <= part.Width - 8 && firsts[i + 4] < picture.Width - 8; i += 8)
        {
            var (left, right, places) = (firsts[i], firsts[i + 4], Vector256.Load(firsts + i));
            var (inLeft, inRight) = (places - Vector256.Create(left), places - Vector256.Create(right));
            Pick(row).Store(scaled + i);
            if (!isRough)
                Pick(row + 1).Store(spare + i);

            Vector256<int> Pick(int* from) => Vector256.ConditionalSelect(
                isLeft, Vector256.ShuffleNative(Vector256.Load(from + left), inLeft), Vector256.ShuffleNative(Vector256.Load(from + right), inRight));
        }

        return i;
    }
}
