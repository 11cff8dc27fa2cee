/*
 * Turns a clip's samples into bars whose height is the loudest sample in each stretch. Initialize
 * has to come first, as it makes the texture and the pixel buffer that each drawing reuses.
 * DrawWaveformToTexture copies the samples and paints them; during a recording a routine repeats
 * this through Refresh. The begin and end times affect colours only, not which samples are drawn.
 */
using System.Collections;

namespace Programming;

/// <summary>Draws a clip into a texture of its own, as bars: black within the kept part, white outside of it.</summary>
public sealed class DrawWaveform : Component
{
    private const int barWidthInPixels = 3;
    private const int barSpaceInPixels = 3;
    private const int BarStep = barWidthInPixels + barSpaceInPixels;

    private static readonly Pause waveformUpdateInterval = Pause.Seconds(0.15);
    private static readonly Color HighlightColor = Color.Black;
    private static readonly Color WaveformOutsideColor = Color.White;

    private PixelTexture waveformTexture = null!;
    private AudioClip? currentAudioClip;
    private Routine? liveRedraw;
    private Color[] pixels = [];
    private float[] samples = [];

    /// <summary>In seconds, as is the end. Both show at the next drawing.</summary>
    public float BeginRecordingTime { get; set; }

    public float EndRecordingTime { get; set; }

    public PixelTexture Initialize(int width, int height)
    {
        // The texture belongs to this component, so an earlier one is destroyed here and the last
        // one in OnDestroyed.
        World.Destroy(waveformTexture);
        pixels = new Color[width * height];
        return waveformTexture = new PixelTexture(width, height, "WaveformTexture") { IsSmoothed = false };
    }

    /// <summary>Without a clip the texture stays as it is.</summary>
    public void DrawWaveformToTexture(AudioClip? clip)
    {
        // Replaced even by none, so that Refresh can't bring back the previous clip.
        currentAudioClip = clip;
        if (!clip.IsAlive())
            return;

        // Sized for all channels together. While the clip keeps its size, as between live redraws,
        // the array is reused.
        Array.Resize(ref samples, clip.Frames * clip.Channels);
        clip.GetData(samples);
        DrawToTexture();
    }

    public void Refresh() => DrawWaveformToTexture(currentAudioClip);

    /// <summary>Draws the clip again and again while the microphone fills it, and once more afterwards.</summary>
    public void StartRecordingRendering(AudioClip? clip)
    {
        DrawWaveformToTexture(clip);
        // Two recordings in a row must not leave two loops drawing.
        StopRoutine(liveRedraw);
        liveRedraw = StartRoutine(RedrawWhileRecording());
    }

    protected override void OnDestroyed() => World.Destroy(waveformTexture);

    private static float PeakOf(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        // Samples beyond 1 would otherwise give rows outside the texture.
        return MathF.Min(peak, 1);
    }

    private IEnumerator RedrawWhileRecording()
    {
        while (MicrophoneManager.Instance is { IsRecording: true })
        {
            // The wait comes before the drawing, so a recording that ends during it is still drawn
            // once more, with the kept times set by then.
            yield return waveformUpdateInterval;
            Refresh();
        }
    }

    private void DrawToTexture()
    {
        var (width, height) = (waveformTexture.Width, waveformTexture.Height);
        // A width of 313 gives 52 bars of 6 pixels. The width must be at least BarStep, since the
        // next line divides by this.
        var bars = width / BarStep;
        // The extra sample keeps the count within bars: 52000 samples give 1001 each, so 52 bars,
        // the last one shorter. It also keeps the step above zero for very short clips.
        var samplesPerBar = (samples.Length / bars) + 1;
        var (begin, end) = (ColumnOf(BeginRecordingTime), ColumnOf(EndRecordingTime));
        var middle = height / 2;

        Array.Fill(pixels, Color.Clear);
        for (var (bar, first) = (0, 0); first < samples.Length; bar++, first += samplesPerBar)
        {
            var peak = PeakOf(samples.AsSpan(first, Math.Min(samplesPerBar, samples.Length - first)));
            var (below, above) = ((int)((1 - peak) * height / 2), (int)((1 + peak) * height / 2));
            // At height 102 a peak of 0.5 gives 25 and 76, so rows 26 to 75 are filled. A peak of
            // 0.01 gives 50 and 51, which leaves the single row 51. Silence gives 51 twice, and
            // highest ends below lowest, so nothing is drawn.
            var (lowest, highest) = (below < middle ? below + 1 : middle, above > middle || below < middle ? Math.Max(above - 1, middle) : middle - 1);
            for (var x = bar * BarStep; x < (bar * BarStep) + barWidthInPixels; x++)
            {
                // The colour is chosen for each column, so a bar that the crop cuts through shows
                // both.
                for (var y = lowest; y <= highest; y++)
                    pixels[(y * width) + x] = begin < x && x < end ? HighlightColor : WaveformOutsideColor;
            }
        }

        waveformTexture.SetPixels(pixels);

        // Scales a time to a column: a quarter of Seconds at width 313 is 78.25, so column 78.
        int ColumnOf(float seconds) => (int)MathF.Round(seconds / AudioRecordingDialog.Seconds * width);
    }
}
