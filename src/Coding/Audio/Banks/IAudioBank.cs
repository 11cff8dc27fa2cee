namespace Programming;

/// <summary>Sounds by number.</summary>
public interface IAudioBank
{
    /// <summary>None when it has no such sound.</summary>
    AudioClip? GetAudioClip(int index);
}
