using Pivra;

namespace Programming;

/// <summary>Plays the sounds of programs and of the interface.</summary>
public abstract class AudioPlaybackEngine
{
    private static readonly ClassWide<AudioPlaybackEngine?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static AudioPlaybackEngine? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>Of the sounds that blocks play, from 0 to 1.</summary>
    public abstract float BlockSoundVolume { get; set; }

    public abstract void UseNoEffectsOnAllchannels();

    public abstract void StopAllAudioClips();
}
