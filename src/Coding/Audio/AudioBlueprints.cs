/*
 * Maps template paths to the functions that build them; the interaction bank's clips are loaded
 * when its entry is built, from the world of the object it joins.
 */
using Programming;

namespace Pivra.Audio;

internal static class AudioBlueprints
{
    public static Blueprints List() => new()
    {
        Templates =
        {
            ["Programming/Audio/AudioPlaybackEngine"] = AudioPlaybackEngineTemplate.Build,
            [AudioRecorderTemplate.DialogPath] = AudioRecorderTemplate.BuildDialog,
            ["Programming/Audio/InteractionAudioBank"] = home =>
                home.AddComponent<InteractionAudioBank>(made => made.AudioClips = home.World.Resources.LoadAll<AudioClip>("Sounds/Interaction")),
        },
    };
}
