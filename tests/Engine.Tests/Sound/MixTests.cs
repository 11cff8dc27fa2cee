/*
 * Checks what the sound system makes audible: delays, pitch, loops, volumes, snapshots and
 * effects. Sources play through the group "Effects" of a mixer unless a test takes them out of it,
 * and an Ear measures the sound as the world runs on. Listen begins a measurement and GoOn extends
 * it. The expected levels start from the test tone's peak of 0.25 unless a test sets its own
 * level.
 */
using Engine.Objects;
using Engine.Sound;
using Tests;

namespace Engine.Tests.Sound;

public sealed class MixTests : IDisposable
{
    private readonly World world = TestWorld.Create();
    private readonly AudioMixer mixer;
    private readonly AudioMixerGroup group;

    public MixTests()
    {
        mixer = new AudioMixer(world);
        group = mixer.AddGroup("Effects");
    }

    /// <summary>
    /// Made at first use and then kept, so that GoOn continues what Listen began on the same Ear.
    /// </summary>
    private Ear Ear => field ??= new Ear(world);

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.5f, 2)]
    [InlineData(0.2f, 0.5f)]
    public void A_source_is_heard_after_its_delay_at_its_volume_and_pitch(float volume, float pitch)
    {
        var source = Source(Ear.Tone(440, 0.5));
        (source.Volume, source.Pitch) = (volume, pitch);

        source.PlayDelayed(0.25f);
        // At pitch 2 the tone sounds from 0.25 to 0.5 seconds, so 0.48 ends while it can still be
        // heard and its frequency measured.
        Ear.Listen(0.48);
        Assert.Equal(440 * pitch, Ear.Frequency, 6.0);
        Ear.GoOn(1);

        Assert.Equal(0.25, Ear.FirstSound, 0.005);
        // Pitch changes the length as well: at 0.5 the half second takes a whole one, which ends
        // at 1.25, within the 1.48 seconds heard.
        Assert.Equal(0.5 / pitch, Ear.Duration, 0.005);
        Assert.Equal(0.25 * volume, Ear.Peak, 0.005);
    }

    [Fact]
    public void Sounds_take_their_time_where_nobody_listens()
    {
        var (once, looping, empty) = (Source(Ear.Tone(440, 0.5)), Source(Ear.Tone(440, 0.1)), Source(null));
        looping.Loop = true;

        once.PlayDelayed(0.5f);
        looping.Play();
        empty.Play();
        // A source without a clip does not count as playing, even right after Play.
        Assert.Equal((true, true, false), (once.IsPlaying, looping.IsPlaying, empty.IsPlaying));
        world.StepSeconds(0.95);
        // Delay and tone add up to one second, so it still plays at 0.95 and is over at 1.05.
        Assert.True(once.IsPlaying);
        world.StepSeconds(0.1);

        Assert.Equal((false, true), (once.IsPlaying, looping.IsPlaying));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("mute")]
    [InlineData("switch off")]
    [InlineData("destroy the clip")]
    public void A_loop_has_no_seam_and_falls_silent_without_a_click(string how)
    {
        // 0.1 seconds hold ten whole waves of 100 Hz, so the end of the loop meets its start
        // without a jump.
        var source = Loop(Ear.Tone(100, 0.1, level: 0.8));
        // 13 frames end at the wave's trough.
        Ear.Listen(13 / 60.0);

        switch (how)
        {
            case "stop": source.Stop(); break;
            case "mute": source.Mute = true; break;
            case "switch off": source.Object.SetActive(false); break;
            default: world.Destroy(source.Clip); break;
        }

        // The lower bound shows that the sound was still moving, the upper one that it was not
        // cut: from near the trough of a wave of level 0.8, a cut would be a far larger jump.
        Assert.InRange(Ear.GoOn(0.1).Steepest, 0.01, 0.016);
        Assert.True(Ear.Listen(0.1).IsSilent);
        // A muted source is silent but runs on; the other three ways end it.
        Assert.Equal(how == "mute", source.IsPlaying);
    }

    [Fact]
    public void Volumes_multiply_through_groups_and_mixers_which_a_source_without_a_group_passes_by()
    {
        var host = new AudioMixer(world);
        host.Expose("all", host.Master, MixerParameter.Volume);
        mixer.OutputGroup = host.AddGroup("Guests");
        // -6.02 decibels halve the level. Two halvings on the way turn 0.25 into 0.0625.
        group[MixerParameter.Volume] = mixer.OutputGroup[MixerParameter.Volume] = -6.02f;
        Loop(Ear.Tone(400, 1));
        Loop(Ear.Tone(1000, 1)).OutputGroup = null;

        Assert.Equal(0.0625, Ear.Listen(0.5).LevelAt(400), 0.002);
        // Setting a name that was not exposed is answered with false instead of an exception.
        Assert.Equal((true, false), (host.SetFloat("all", -80), host.SetFloat("missing", 0)));
        Ear.Listen(0.5, after: 0.05);

        Assert.Equal(0, Ear.LevelAt(400), 0.001);
        Assert.Equal(0.25, Ear.LevelAt(1000), 0.002);
        // The mixer already plays into host, so this would close a circle.
        Assert.Throws<ArgumentException>(() => host.OutputGroup = group);
    }

    [Fact]
    public void A_snapshot_is_reached_in_its_time()
    {
        mixer.Expose("effects", group, MixerParameter.Volume);
        mixer.AddSnapshot(new AudioMixerSnapshot("Quiet", new Dictionary<string, float> { ["effects"] = -20 }));

        mixer.TransitionTo(mixer.FindSnapshot("Quiet")!, seconds: 1);
        world.StepSeconds(0.5);
        // The way is even in decibels: half the time gives half of -20.
        Assert.Equal(-10, mixer.GetFloat("effects")!.Value, 0.5);
        world.StepSeconds(0.6);

        Assert.Equal(-20, mixer.GetFloat("effects"));
    }

    [Fact]
    public void What_is_far_too_loud_is_turned_down_and_keeps_its_shape()
    {
        Loop(Ear.Tone(200, 1, level: 9));

        Assert.InRange(Ear.Listen(0.5).Peak, 0.9, 1);
        // Cutting off the peaks of a 200 Hz wave would add its third harmonic, 600 Hz, so silence
        // there means that the shape was kept.
        Assert.InRange(Ear.Listen(0.5).LevelAt(600), 0, 0.02);
    }

    [Theory]
    [InlineData(MixerParameter.PitchShift, 3)]
    [InlineData(MixerParameter.Echo, 0.5f)]
    [InlineData(MixerParameter.Distortion, 0.1f)]
    public void An_effect_comes_and_goes_without_a_click_or_a_gap(MixerParameter effect, float value)
    {
        Loop(Ear.Tone(200, 1));
        Ear.Listen(0.12);

        group[effect] = value;
        // Measured right after the switch: a gap would pull the level below the lower bound.
        Assert.InRange(Ear.Listen(0.03).Level, 0.15, 0.4);
        Ear.GoOn(0.2);
        group[effect] = 0;

        Assert.InRange(Ear.GoOn(0.1).Steepest, 0, 0.02);
        // With the effect gone, the tone has exactly its old level again.
        Assert.Equal(0.25, Ear.Listen(0.5).LevelAt(200), 0.002);
    }

    [Theory]
    [InlineData(110, 3)]
    [InlineData(110, -12)]
    [InlineData(330, 7)]
    [InlineData(330, -0.1f)]
    public void A_shifted_note_is_in_tune_and_as_loud_as_before(double hertz, float semitones)
    {
        group[MixerParameter.PitchShift] = semitones;
        Loop(Ear.Tone(hertz, 1));

        // Twelve semitones double the frequency: 110 Hz lowered by 12 is 55 Hz, and 330 Hz raised
        // by 7 is about 494 Hz. The first tenth of a second is left out.
        Assert.Equal(0.25, Ear.Listen(0.5, after: 0.1).LevelAt(hertz * Math.Pow(2, semitones / 12)), 0.02);
    }

    [Fact]
    public void Mixing_allocates_nothing()
    {
        // All three effects are on at once, so that their work is measured too.
        group[MixerParameter.PitchShift] = group[MixerParameter.Echo] = group[MixerParameter.Distortion] = 1;
        Loop(Ear.Tone(200, 1));
        world.Sound.Heard += _ => { };
        // Lets buffers and other things made at first use come into being before the counting
        // starts.
        world.Step(10);

        // The runtime may allocate once on this thread, for reasons of its own; the mix would do so in every round.
        Assert.Contains(0, new[] { Allocated(), Allocated(), Allocated() });

        long Allocated()
        {
            // Counts only what the calling thread allocates.
            var before = GC.GetAllocatedBytesForCurrentThread();
            world.Step(10);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Clip and group are set while the component is being added; a null clip is allowed.
    /// </summary>
    private AudioSource Source(AudioClip? clip) => world.CreateObject("").AddComponent<AudioSource>(made => (made.Clip, made.OutputGroup) = (clip, group));

    private AudioSource Loop(AudioClip clip)
    {
        var source = Source(clip);
        source.Loop = true;
        source.Play();
        return source;
    }
}
