namespace Programming;

/// <summary>An effect of the channels, which has parameters, or a voice filter, which has a pitch and a group.</summary>
internal readonly record struct PivraAudioFilter(
    string effectName, EffectParameter[] parameters, float audioSourcePitch = 1, AudioMixerGroup? mixerGroup = null);
