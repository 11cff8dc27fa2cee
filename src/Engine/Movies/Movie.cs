/*
 * Opens an MP4 held in memory and hands out its pictures by time. The constructor finds the
 * tracks, lists the pictures with their end times, takes the size from the first one and decodes
 * the sound whole. Pictures stay compressed until Decode is called for one, and FrameAt tells
 * which is due. Each Decode opens a codec of its own, and MoviePlayer runs it in the background.
 */
using Engine.Sound;
using SkiaSharp;

namespace Engine.Movies;

/// <summary>
/// Motion JPEG in MP4, with or without a track of MP3. Files may come from strangers: whatever is wrong with one is an
/// <see cref="InvalidDataException"/>.
/// </summary>
public sealed class Movie
{
    /// <summary>
    /// Keeps a picture's bytes within an int: at most 4 × 4096 × 4096 = 67,108,864.
    /// </summary>
    private const int LongestSide = 4096;

    private readonly List<ReadOnlyMemory<byte>> frames;
    /// <summary>
    /// Picture i shows from ends[i - 1], or 0 for the first, until ends[i].
    /// </summary>
    private readonly double[] ends;

    public Movie(byte[] bytes)
    {
        var file = new Mp4Box("file", bytes);
        var tracks = file["moov"].Children().Where(box => box.Type == "trak").Select(box => new Mp4Track(file, box["mdia"])).ToList();
        var pictures = Find(tracks, "vide", Mp4Track.Jpeg);
        frames = pictures?.ReadSamples() is { Count: > 0 } samples ? samples : throw new InvalidDataException("The movie has no pictures.");
        ends = pictures.ReadEnds(frames.Count);

        using var first = Open(0);
        (Width, Height) = (first.Info.Width, first.Info.Height);
        if (Math.Max(Width, Height) > LongestSide)
            throw new InvalidDataException($"The movie is too large: {Width} × {Height} pixels.");

        if (Find(tracks, "soun", Mp4Track.Mp3)?.ReadSamples() is { Count: > 0 } pieces)
            Sound = AudioClip.Decode(Joined(pieces, bytes.Length), "Movie");
    }

    public int Width { get; }

    public int Height { get; }

    public int FrameCount => frames.Count;

    /// <summary>In seconds.</summary>
    public double Length => ends[^1];

    public AudioClip? Sound { get; }

    public double StartOf(int frame) => frame == 0 ? 0 : ends[frame - 1];

    /// <summary>After the end it is the last.</summary>
    public int FrameAt(double seconds)
    {
        // A time equal to an end belongs to the next picture. With ends 0.5, 1 and 1.5, 0.5 is
        // found at 0 and gives 1; 0.7 isn't found and gives ~~1 = 1; 2 gives 3, cut to 2.
        var found = Array.BinarySearch(ends, seconds);
        return Math.Min(found < 0 ? ~found : found + 1, FrameCount - 1);
    }

    /// <param name="pixels">Room for a whole picture, which is laid out as in a <see cref="Drawing.PixelBuffer"/>.</param>
    public unsafe void Decode(int frame, Span<byte> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, 4 * Width * Height);
        using var codec = Open(frame);
        fixed (byte* address = pixels)
        {
            if (codec.GetPixels(Drawing.PixelBuffer.Format(Width, Height), (nint)address) != SKCodecResult.Success)
                throw Broken(frame);
        }
    }

    private static InvalidDataException Broken(int frame) => new($"The movie is broken: its picture {frame + 1} can't be read.");

    /// <summary>
    /// Null when there is no such track, which is an error for pictures but only silence for sound.
    /// </summary>
    private static Mp4Track? Find(List<Mp4Track> tracks, string kind, string codec)
    {
        var track = tracks.Find(track => track.Kind == kind);
        return track is null || track.Codec == codec ? track : throw new InvalidDataException($"The movie has a track of {track.Codec} where only {codec} can be played.");
    }

    private static byte[] Joined(List<ReadOnlyMemory<byte>> pieces, int mostBytes)
    {
        // Samples may name the same bytes repeatedly, so the sum is checked, as a long, before
        // anything is copied.
        if (pieces.Sum(piece => (long)piece.Length) > mostBytes)
            throw new InvalidDataException("The movie is broken: its sound is longer than its file.");

        using var whole = new MemoryStream();
        pieces.ForEach(piece => whole.Write(piece.Span));
        return whole.ToArray();
    }

    private SKCodec Open(int frame)
    {
        using var data = SKData.CreateCopy(frames[frame].Span);
        return SKCodec.Create(data) ?? throw Broken(frame);
    }
}
