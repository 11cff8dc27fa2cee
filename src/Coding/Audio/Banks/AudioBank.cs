using Kivo.Logger;
using Modules.Common.Manager;

namespace Programming;

/// <summary>A fixed list of clips, by name or by place.</summary>
public abstract class AudioBank : Component, IManager, IAudioBank
{
    private static readonly ILog Logger = LogManager.GetLogger<AudioBank>();

    private readonly Dictionary<string, AudioClip> audioDictionary = [];

    [Authored]
    public IReadOnlyList<AudioClip> AudioClips { get; set; } = [];

    public IReadOnlyList<Type>? DependencyTypes => null;

    public virtual void Initialize(IManagerBundle bundle)
    {
        foreach (var clip in AudioClips)
            audioDictionary[clip.Name] = clip;
        World.Sound.Preload(AudioClips);
        Logger.Debug("Did initialize SoundRepo with " + AudioClips.Count + " number of audio clips");
    }

    public void TearDown()
    {
    }

    /// <summary>An index beyond an end of the list gives the clip at that end.</summary>
    public AudioClip? GetAudioClip(int index) => AudioClips.Count == 0 ? null : AudioClips[Math.Clamp(index, 0, AudioClips.Count - 1)];

    /// <summary>None, with an error in the log, when it has no clip of that name.</summary>
    public AudioClip? GetAudioClip(string? name)
    {
        if (audioDictionary.TryGetValue(name ?? "", out var clip))
            return clip;

        Logger.Error("No audioclip found with the name: " + name);
        return null;
    }

    /// <summary>As loud as the user has the sounds of blocks.</summary>
    public void PlayNow(string name) =>
        AudioPlaybackEngine.Instance?.PlayAudioClip(new AudioPlaybackOptions { audioClip = GetAudioClip(name), isOfProgram = false });
}
