namespace Engine.Sound.Devices;

/// <summary>A microphone that hears a function, on the world's clock.</summary>
public sealed class FedMicrophone : ICaptureDevice
{
    private int frequency;
    private double seconds;
    private long given;

    /// <summary>From the seconds since the capture began to the sample.</summary>
    public Func<double, double> Signal { get; set; } = _ => 0;

    public bool IsOpen { get; private set; }

    public bool Open(int frequency)
    {
        (this.frequency, seconds, given) = (frequency, 0, 0);
        return IsOpen = true;
    }

    public void Pass(float seconds) => this.seconds += seconds;

    public int Read(Span<float> samples)
    {
        var count = (int)Math.Min(samples.Length, (long)Math.Round(seconds * frequency) - given);
        for (var i = 0; i < count; i++)
            samples[i] = (float)Signal((double)given++ / frequency);
        return count;
    }

    public void Close() => IsOpen = false;
}
