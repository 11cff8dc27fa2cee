using Engine.Objects;
using Engine.Sound.Devices;

namespace Engine.Sound;

/// <summary>Captures what a device hears into a clip, frame by frame. Without a device it captures nothing, and nothing fails.</summary>
public sealed class Microphone
{
    public const int LowestFrequency = 8_000;
    public const int HighestFrequency = 48_000;

    private readonly SoundSystem sound;
    private AudioClip? clip;
    private bool loops;

    internal Microphone(SoundSystem sound) => this.sound = sound;

    /// <summary>Another one ends the capture.</summary>
    public ICaptureDevice? Device
    {
        get;
        set
        {
            if (field == value)
                return;
            Stop();
            field = value;
            sound.RaiseDevicesChanged();
        }
    }

    public bool IsPresent => Device is not null;

    public bool IsRecording => clip.IsAlive();

    /// <summary>The frame of the clip that is written next; 0 while nothing is captured.</summary>
    public int Position { get; private set; }

    /// <summary>Begins a capture in mono, in place of one under way. It ends when the clip is destroyed, or full unless it loops.</summary>
    /// <returns>The caller's clip; none without a device. It stays silent when the device can't be opened.</returns>
    public AudioClip? Start(bool loop, int seconds, int frequency)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        Stop();
        if (Device is null)
            return null;

        var made = AudioClip.Create("Microphone", seconds * frequency, 1, frequency);
        (clip, loops) = (Device.Open(frequency) ? made : null, loop);
        return made;
    }

    public void Stop()
    {
        if (clip is not null)
            Device?.Close();
        (clip, Position) = (null, 0);
    }

    internal void Capture(float seconds)
    {
        if (!clip.IsAlive())
        {
            Stop();
            return;
        }

        Device!.Pass(seconds);
        Span<float> piece = stackalloc float[1024];
        while (clip is not null && Device.Read(piece[..Math.Min(piece.Length, clip.Frames - Position)]) is > 0 and var count)
        {
            clip.SetData(piece[..count], Position);
            Position = (Position + count) % clip.Frames;
            if (Position == 0 && !loops)
                Stop();
        }
    }
}
