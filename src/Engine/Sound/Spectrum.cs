using NAudio.Dsp;

namespace Engine.Sound;

/// <summary>How strong each frequency is in a stretch of sound, seen through a Hann window.</summary>
/// <param name="bins">A power of two.</param>
/// <param name="sampleRate">The bins share the frequencies up to half of it evenly, whatever the rate of the sound.</param>
public sealed class Spectrum(int bins, int sampleRate)
{
    private readonly FftProcessor transform = new(2 * bins, FftWindowType.Hann);
    private readonly float[] stretch = new float[2 * bins];
    private readonly Complex[] transformed = new Complex[bins + 1];

    public float[] Bins { get; } = new float[bins];

    public int SampleRate => sampleRate;

    /// <summary>Measures the first channel of what lies before a frame. Before the clip's start lies its end.</summary>
    public void Measure(AudioClip clip, int endFrame)
    {
        var data = clip.Data.Completed();
        var step = (double)data.Frequency / sampleRate;
        for (var i = 0; i < stretch.Length; i++)
        {
            var at = endFrame - 1 - (stretch.Length - i) * step;
            var frame = (int)Math.Floor(at);
            stretch[i] = float.Lerp(SampleOf(data, frame), SampleOf(data, frame + 1), (float)(at - frame));
        }

        transform.RealForward(stretch, transformed);
        for (var i = 0; i < bins; i++)
            Bins[i] = float.Hypot(transformed[i].Real, transformed[i].Imaginary);
    }

    private static float SampleOf(ClipData data, int frame) =>
        data.Frames == 0 ? 0 : data.Samples[(frame % data.Frames + data.Frames) % data.Frames * data.Channels];
}
