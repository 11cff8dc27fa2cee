/*
 * Holds one node of a mixer's routing together with its settings. Values come in by the indexer,
 * also from AudioMixer.SetFloat, and Set brings them into range before storing them: the volume
 * here, as decibels and as the gain derived from them, the effects' settings in the Bus. Output
 * leads to the next group, within the mixer or beyond it.
 */
using Engine.Sound.Mixing;

namespace Engine.Sound;

/// <summary>Sums sources and other groups, then shifts, distorts, echoes and levels them, in this order.</summary>
public sealed class AudioMixerGroup
{
    public const float SilentDecibels = -80;

    /// <summary>A shift that nobody could hear isn't worth its time.</summary>
    private const float LeastShift = 0.02f;

    private readonly AudioMixerGroup? parent;
    private float decibels;

    internal AudioMixerGroup(AudioMixer mixer, string name, AudioMixerGroup? parent)
    {
        Mixer = mixer;
        Name = name;
        this.parent = parent;
        Bus = new Bus(this);
    }

    public AudioMixer Mixer { get; }

    public string Name { get; }

    internal Bus Bus { get; }

    internal float Gain { get; private set; } = 1;

    /// <summary>None where it is heard.</summary>
    internal AudioMixerGroup? Output => parent ?? Mixer.OutputGroup;

    /// <summary>
    /// 0 where the group is heard, and one more for each group on the way there. The recursion
    /// relies on AudioMixer.OutputGroup refusing a target that leads back.
    /// </summary>
    internal int Depth => Output is { } output ? output.Depth + 1 : 0;

    /// <summary>A value is kept within its range; one that is no number changes nothing.</summary>
    public float this[MixerParameter parameter]
    {
        get => parameter switch
        {
            MixerParameter.Volume => decibels,
            MixerParameter.Echo => Bus.Echo.Setting,
            MixerParameter.EchoDelay => Bus.Echo.Seconds,
            MixerParameter.Distortion => Bus.Distortion.Setting,
            MixerParameter.PitchShift => Bus.PitchShift.Setting,
            _ => throw new ArgumentOutOfRangeException(nameof(parameter)),
        };
        set
        {
            // Math.Clamp lets NaN through, so it has to be stopped here.
            if (!float.IsNaN(value))
                Set(parameter, value);
        }
    }

    public override string ToString() => Name;

    private void Set(MixerParameter parameter, float value)
    {
        switch (parameter)
        {
            case MixerParameter.Volume:
                decibels = Math.Clamp(value, SilentDecibels, 20);
                // 0 dB gives 1, -20 gives 0.1 and 20 gives 10. At -80 the formula would still
                // leave 0.0001, so the lowest value is set to true silence.
                Gain = decibels > SilentDecibels ? MathF.Pow(10, decibels / 20) : 0;
                break;
            case MixerParameter.Echo:
                Bus.Echo.Setting = Math.Clamp(value, 0, 1);
                break;
            case MixerParameter.EchoDelay:
                Bus.Echo.Seconds = Math.Clamp(value, 0.001f, 1);
                break;
            case MixerParameter.Distortion:
                Bus.Distortion.Setting = Math.Clamp(value, 0, 1);
                break;
            case MixerParameter.PitchShift:
                // 0.01 becomes 0, and -15 becomes -12.
                Bus.PitchShift.Setting = Math.Abs(value) < LeastShift ? 0 : Math.Clamp(value, -12, 12);
                break;
        }
    }
}
