namespace Programming;

/// <summary>What the microphone has heard last.</summary>
public interface IMicrophoneModel
{
    /// <summary>From 0 to 100.</summary>
    int Volume { get; }

    /// <summary>In steps of 96 to the octave from the C at 523.25 Hz; 0 also when nothing was heard.</summary>
    int Pitch { get; }

    void AddSamples(float[] samples, int sampleCount);

    /// <param name="spectrum">Magnitudes, evenly from 0 to half the sample rate.</param>
    void AddSpectrum(float[] spectrum, int sampleRate);
}
