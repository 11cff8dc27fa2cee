using System.Numerics;
using NAudio.Effects;
using NAudio.Wave;

namespace Engine.Sound.Mixing;

/// <summary>
/// Shifts the pitch of stereo sound by reading the last moments faster or slower than they come. Whenever the reading
/// has drifted too far, it splices over to the place that sounds most alike. Unlike a shift in the spectrum, this keeps
/// every note as loud as it was.
/// </summary>
internal sealed class SplicingShifter : AudioEffect
{
    /// <summary>No frame stays in it for longer.</summary>
    public const int Memory = 4096;

    private const int SpliceFrames = 400;
    private const int ComparedFrames = 512;
    private const int ShortestJump = 600;

    /// <summary>Leaves a choice of one whole wave, down to the lowest string of a guitar.</summary>
    private const int LongestJump = ShortestJump + 560;

    /// <summary>At double speed, the reading gains a frame on the writing for each frame of a splice.</summary>
    private const int ShortestLag = SpliceFrames + 4;

    private readonly float[] stereo = new float[2 * Memory];

    /// <summary>Written twice over, so that every stretch lies in one piece.</summary>
    private readonly float[] mono = new float[2 * Memory];

    private int written;
    private double lag = ShortestLag;
    private double oldLag;
    private int spliceLeft;

    /// <summary>The factor of all frequencies, from 0.5 to 2.</summary>
    public double Speed { get; set; } = 1;

    public override int LatencySamples => ShortestLag + LongestJump;

    public override void Reset()
    {
        base.Reset();
        Array.Clear(stereo);
        Array.Clear(mono);
        (lag, spliceLeft) = (ShortestLag, 0);
    }

    protected override void OnConfigure(WaveFormat format)
    {
    }

    protected override void ProcessBlock(Span<float> buffer)
    {
        var drift = 1 - Speed;
        for (var i = 0; i < buffer.Length; i += 2)
        {
            Write(buffer[i], buffer[i + 1]);
            if (spliceLeft == 0 && lag is < ShortestLag or > ShortestLag + LongestJump)
                BeginSplice();

            var frame = Read(lag);
            if (spliceLeft > 0)
                frame = Vector2.Lerp(frame, Read(oldLag), (float)spliceLeft-- / SpliceFrames);
            (buffer[i], buffer[i + 1]) = (frame.X, frame.Y);
            lag += drift;
            oldLag += drift;
        }
    }

    private static float Dot(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        var sum = Vector<float>.Zero;
        for (var i = 0; i < a.Length; i += Vector<float>.Count)
            sum += new Vector<float>(a[i..]) * new Vector<float>(b[i..]);
        return Vector.Sum(sum);
    }

    private void Write(float left, float right)
    {
        written = (written + 1) % Memory;
        (stereo[2 * written], stereo[2 * written + 1]) = (left, right);
        mono[written] = mono[written + Memory] = left + right;
    }

    private Vector2 Read(double framesAgo)
    {
        var whole = (int)framesAgo;
        return Vector2.Lerp(FrameAt(whole), FrameAt(whole + 1), (float)(framesAgo - whole));
    }

    private Vector2 FrameAt(int framesAgo) => new(stereo.AsSpan(2 * ((written - framesAgo + Memory) % Memory)));

    private ReadOnlySpan<float> StretchBefore(int framesAgo) => mono.AsSpan(written + Memory - framesAgo - ComparedFrames, ComparedFrames);

    private void BeginSplice()
    {
        var direction = lag < ShortestLag ? 1 : -1;
        var here = StretchBefore((int)lag);
        var (best, bestLikeness) = (ShortestJump, 0f);
        for (var jump = ShortestJump; jump <= LongestJump; jump++)
        {
            var there = StretchBefore((int)lag + direction * jump);
            var likeness = Dot(here, there) / MathF.Sqrt(Dot(there, there) + 1e-9f);
            if (likeness > bestLikeness)
                (best, bestLikeness) = (jump, likeness);
        }

        (oldLag, spliceLeft) = (lag, SpliceFrames);
        lag += direction * best;
    }
}
