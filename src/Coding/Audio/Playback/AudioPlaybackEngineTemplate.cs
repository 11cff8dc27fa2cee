using static Engine.Sound.MixerParameter;

namespace Programming;

/// <summary>
/// The playback engine with its mixer, and what its effects and voice filters sound like.
/// <code>
/// Master ─┬─ NoFX
///         └─ Filtered ─── AllFX-1 … AllFX4, and below AllFX-1 one group for each voice filter
/// </code>
/// </summary>
internal static class AudioPlaybackEngineTemplate
{
    private const int LastChannel = 4;

    /// <summary>Undoes the easing that every parameter gets, so that equal steps of the block are about equal steps of pitch.</summary>
    private static readonly Curve Even = new(new CurveKey(0, 0, 2, 2), new CurveKey(0.5f, 0.5f, 2 / 3f, 2 / 3f), new CurveKey(1, 1, 2, 2));

    private static readonly (string Name, MixerParameter Sets, EffectParameter Parameter)[] Effects =
    [
        ("Echo", Echo, new("echo", dontUseSmoothing: true)),
        ("Distortion", Distortion, new("distortion", dontUseSmoothing: true)),
        ("Pitch", PitchShift, new("pitch", min: -12, max: 12, motion: Even)),
        ("Volume", Volume, new("volume", dontUseSmoothing: true)),
    ];

    private static readonly (string Name, float Speed, (MixerParameter Parameter, float Value)[] Settings)[] Voices =
    [
        ("NoFilter", 1, []),
        ("Chipmunk", 1.6f, []),
        ("Monster", 0.85f, [(PitchShift, -5), (Distortion, 0.3f)]),
        // Repeats this close together ring like a tin can.
        ("Halixo", 1, [(PitchShift, 3), (EchoDelay, 0.011f), (Echo, 1), (Volume, -3)]),
        ("SlowMo", 0.55f, []),
    ];

    public static void Build(EngineObject home)
    {
        var mixer = new AudioMixer(home.World);
        mixer.Expose(GlobalFilters.exposedMasterVolumeName, mixer.Master, Volume);
        mixer.AddGroup("NoFX");
        var filtered = mixer.AddGroup("Filtered");
        var channels = new Dictionary<int, AudioMixerGroup>();
        for (var channel = AudioPlaybackEngine.LegacyAudioChannel; channel <= LastChannel; channel++)
            channels[channel] = AddChannel(mixer, filtered, channel);

        home.AddComponent<GlobalFilters>(made =>
            (made.AudioMixer, made.AudioFilters) = (mixer, [.. Effects.Select(effect => new PivraAudioFilter(effect.Name, [effect.Parameter]))]));
        home.AddComponent<UserRecordedSoundFilters>(made =>
            (made.AudioMixer, made.AudioFilters) = (mixer, [.. AddVoices(mixer, channels[AudioPlaybackEngine.LegacyAudioChannel])]));
        home.AddComponent<AudioPlaybackEngine>(made => made.FilteredSoundMixerGroup = filtered);
    }

    private static AudioMixerGroup AddChannel(AudioMixer mixer, AudioMixerGroup parent, int channel)
    {
        var group = mixer.AddGroup(GlobalFilters.NameOnChannel(GlobalFilters.mixerBaseName, channel), parent);
        foreach (var (_, sets, parameter) in Effects)
            mixer.Expose(GlobalFilters.NameOnChannel(parameter.name, channel), group, sets);
        return group;
    }

    private static IEnumerable<PivraAudioFilter> AddVoices(AudioMixer mixer, AudioMixerGroup parent)
    {
        foreach (var (name, speed, settings) in Voices)
        {
            var group = mixer.AddGroup(name, parent);
            foreach (var (parameter, value) in settings)
                group[parameter] = value;
            yield return new PivraAudioFilter(name, [], speed, group);
        }
    }
}
