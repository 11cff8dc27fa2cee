namespace Engine.Sound.Devices;

/// <summary>What a <see cref="Microphone"/> listens with. It gives one channel.</summary>
public interface ICaptureDevice
{
    /// <returns>Whether it could be opened.</returns>
    bool Open(int frequency);

    /// <summary>So much of the world's time has passed while it was open.</summary>
    void Pass(float seconds);

    /// <returns>How many samples it had; it never waits for more.</returns>
    int Read(Span<float> samples);

    void Close();
}
