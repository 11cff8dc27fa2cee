namespace Programming;

/// <summary>Paints a waveform in one colour, and holds where its kept part begins and ends.</summary>
internal sealed class WaveformLook : Look
{
    private readonly Color paint;

    public WaveformLook(Color paint)
    {
        this.paint = paint;
        Takes(AudioRecordingDialog.minThresholdPropertyName, 0);
        Takes(AudioRecordingDialog.maxThresholdPropertyName, 1);
    }

    public override ColorRule Colors(in MaterialReader values, Color tint) => ColorRule.Silhouette(paint).Then(ColorRule.Multiply(tint));
}
