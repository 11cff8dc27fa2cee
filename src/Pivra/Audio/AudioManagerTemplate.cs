namespace Halix;

/// <summary>The audio manager with its two controllers and its mixer. It outlives the scene that makes it.</summary>
internal static class AudioManagerTemplate
{
    private static readonly Template Source = new("AudioSource", made => made.AddComponent<CAudioSource>());

    public static void Build(EngineObject home)
    {
        var mixer = new AudioMixer(home.World);
        home.AddComponent<AudioManager>(made =>
        {
            made.MasterMixer = mixer;
            // The way into an activity waits for the music to fade.
            made.MusicAudioController = AddController(home, mixer, EAudioType.Music, fadeSeconds: 0.5f);
            made.SfxAudioController = AddController(home, mixer, EAudioType.SFX, fadeSeconds: 0.3f);
        });
    }

    private static AudioController AddController(EngineObject home, AudioMixer mixer, EAudioType type, float fadeSeconds)
    {
        var name = type.ToString();
        mixer.Expose(name + "Volume", mixer.AddGroup(name), MixerParameter.Volume);
        return home.World.CreateObject(name, home.Transform).AddComponent<AudioController>(made =>
        {
            made.Type = type;
            made.StandardFadeDuration = fadeSeconds;
            made.SourceTemplate = Source;
        });
    }
}
