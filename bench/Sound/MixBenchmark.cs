using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Engine.Sound;

namespace Bench.Sound;

/// <summary>
/// One second of sound, so that 10 ms are 1 % of a core: aim under 2 % for 16 voices, under 8 % with all effects on their
/// group, nothing to speak of for silence, and no garbage. The clips are stereo and have to be resampled.
/// </summary>
[MemoryDiagnoser]
public class MixBenchmark
{
    private World world = null!;

    public enum Load
    {
        Silence,
        SixteenVoices,
        SixteenVoicesWithAllEffects,
    }

    [ParamsAllValues]
    public Load Playing { get; set; }

    [GlobalSetup]
    public void StartVoices()
    {
        world = World.CreateStepped();
        world.Sound.Heard += _ => { };
        var group = new AudioMixer(world).AddGroup("Channel");
        if (Playing == Load.SixteenVoicesWithAllEffects)
            (group[MixerParameter.PitchShift], group[MixerParameter.Distortion], group[MixerParameter.Echo]) = (12, 1, 1);

        for (var voice = 0; voice < (Playing == Load.Silence ? 0 : 16); voice++)
        {
            var clip = AudioClip.Create("Noise", 28_000, 2, 28_000);
            clip.SetData([.. Enumerable.Range(0, 2 * clip.Frames).Select(_ => world.Random.NextSingle() - 0.5f)]);
            world.CreateObject("Voice").AddComponent<AudioSource>(made => (made.Clip, made.Loop, made.OutputGroup) = (clip, true, group)).Play();
        }
    }

    [Benchmark]
    public void OneSecond() => world.StepSeconds(1);
}
