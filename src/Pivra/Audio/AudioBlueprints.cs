using Halix;
using Programming;

namespace Pivra.Audio;

public static class AudioBlueprints
{
    /// <summary>The app's first scene makes one of it.</summary>
    public const string AudioManagerPath = "Audio/AudioManager";

    public static Blueprints List() => new()
    {
        Templates =
        {
            [AudioManagerPath] = AudioManagerTemplate.Build,
            ["Programming/Audio/AudioPlaybackEngine"] = AudioPlaybackEngineTemplate.Build,
            [AudioRecorderTemplate.DialogPath] = AudioRecorderTemplate.BuildDialog,
            ["Programming/Audio/InteractionAudioBank"] = home =>
                home.AddComponent<InteractionAudioBank>(made => made.AudioClips = home.World.Resources.LoadAll<AudioClip>("Sounds/Interaction")),
        },
    };
}
