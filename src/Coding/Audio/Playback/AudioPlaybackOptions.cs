using Programming.Persistence;

namespace Programming;

/// <summary>A sound to be played, and how.</summary>
public sealed class AudioPlaybackOptions
{
    /// <summary>Without one nothing sounds, and the job is done at the next update.</summary>
    public AudioClip? audioClip;

    /// <summary>The effect channel that it goes through.</summary>
    public int? filterChannel;

    /// <summary>Whether the job owns the clip while it plays: if nobody else does, the clip goes with the sound.</summary>
    public bool useResourceScope;

    /// <summary>Runs once, in the engine's update after the sound has ended or was stopped.</summary>
    public Action? OnDonePlayingSounds;

    public AudioPlaybackCategory AudioPlaybackCategory = AudioPlaybackCategory.Block;

    /// <summary>Whether a sound of the category Block also follows the volume that the program has set.</summary>
    public bool isOfProgram = true;

    /// <summary>The recording that the clip was made from. With a channel the clip is amplified in place and gets the recording's voice filter.</summary>
    public SerializedAudioClip? serializedAudioClip;

    public bool loop;

    public bool muteOtherAudioClips;

    /// <summary>A sound that a picker lets the user hear, and nothing else meanwhile.</summary>
    public static AudioPlaybackOptions PreviewOf(int soundIndex, Action? onPreviewComplete) => new()
    {
        audioClip = ConfigurableAudioBank.Instance?.GetAudioClip(soundIndex),
        useResourceScope = true,
        OnDonePlayingSounds = onPreviewComplete,
        AudioPlaybackCategory = AudioPlaybackCategory.Preview,
        muteOtherAudioClips = true,
    };
}
