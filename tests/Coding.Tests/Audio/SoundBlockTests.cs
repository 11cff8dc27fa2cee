/*
 * Runs small programs of sound instructions and measures the sound that results. A test hands
 * strips to Play, lets time pass through World or Ear, and then checks level, frequency, duration
 * or the Trace left by Note instructions. Expected figures derive from the base class's two tones,
 * Low and High. GoOn adds to what the ear has already heard, while Listen measures a fresh
 * stretch, so the order and length of these calls decide which moment of the program is checked.
 */
using Engine.Sound;
using Engine.Sound.Devices;
using Programming;
using Programming.Persistence;
using Tests;
using static Coding.Tests.Execution.StoredBlocks;

namespace Coding.Tests.Audio;

public sealed class SoundBlockTests : SoundTest
{
    [Fact]
    public void A_strip_waits_for_its_sound_which_is_as_loud_as_the_volume_block_says()
    {
        // Low lasts 0.5 s, so its strip must still be waiting at 0.4 s and be past it at 0.6 s.
        // Volume 50 halves the level: 0.25 * 0.5 = 0.125.
        Play(Strip(Instruction("BlockSoundVolume", 50f), Instruction("PlaySound", Low), Note("after")));
        Ear.GoOn(0.4);
        Assert.Empty(Trace);
        Ear.GoOn(0.2);

        Assert.Equal(["after"], Trace);
        Assert.Equal(0.5, Ear.Duration, 0.005);
        Assert.Equal(0.125, Ear.Peak, 0.003);
    }

    /// <summary>They would be thousands after a second, and each new one would take longer to start.</summary>
    [Fact]
    public void A_loop_that_does_not_wait_for_its_sounds_ends_the_oldest_ones()
    {
        Play(Strip(Loop(Instruction("LoopForever"), Instruction("PlaySoundNonBlockingEffectsChannel", High, 2f))));
        World.Step(20);
        // The lower bound shows that sounds still overlap, the upper one that their number stays
        // limited although the loop keeps starting more.
        Assert.InRange(Player.Object.GetComponentsInChildren<AudioSource>().Count(source => source.IsPlaying), 10, 64);

        Manager.GlobalStop();
        World.Step(2);
        Assert.Equal(15, Player.Object.GetComponentsInChildren<AudioSource>().Count);
    }

    [Fact]
    public void The_volume_block_changes_what_is_playing()
    {
        // The volume changes at 1 s. The measurements cover 0 to 0.9 s and 1.1 to 1.6 s, so
        // neither includes the change itself; 20 percent of 0.25 is 0.05.
        Play(Strip(Instruction("PlaySoundLooping", Low)), Strip(Instruction("WaitForTime", 1f), Instruction("BlockSoundVolume", 20f)));

        Assert.Equal(0.25, Ear.Listen(0.9).Level, 0.005);
        Assert.Equal(0.05, Ear.Listen(0.5, after: 0.2).Level, 0.005);
    }

    /// <summary>
    /// A percentage p multiplies the frequency by 2^(p/100) and is capped at 100: 50 gives 1000 *
    /// 1.414 = 1414 Hz, and 250 sounds like 100. The length has to stay at 2 s, so playing the clip
    /// faster would not pass.
    /// </summary>
    [Theory]
    [InlineData(100, 2000)]
    [InlineData(250, 2000)]
    [InlineData(50, 1414)]
    [InlineData(0, 1000)]
    [InlineData(-100, 500)]
    public void Pitch_changes_the_note_by_up_to_an_octave_and_keeps_its_length(float percentage, double hertz)
    {
        Play(Strip(Instruction("SoundEffectsPitch", percentage), Instruction("PlaySoundWithEffects", High)));

        Assert.Equal(hertz, Ear.GoOn(1).Frequency, hertz * 0.02);
        Assert.Equal(2, Ear.GoOn(1.5).Duration, 0.06);
        Assert.Equal(0.25, Ear.Peak, 0.02);
    }

    [Fact]
    public void An_echo_rings_on_after_the_block_until_it_is_switched_off()
    {
        // Low ends at 0.5 s and the effects go off at about 1 s, so listening from 0.75 to 0.95 s
        // hears only the echo. The long last wait keeps the strip running, so the later silence
        // comes from the switch-off and not from the program's end.
        Play(Strip(
            Instruction("SoundEffectsEchoChannel", -100f, 2f), Instruction("PlaySoundWithEffectsChannel", Low, 2f),
            Instruction("WaitForTime", 0.5f), Instruction("SoundEffectsOffChannel", 2f), Instruction("WaitForTime", 9f)));

        Assert.InRange(Ear.Listen(0.2, after: 0.75).Level, 0.05, 0.2);
        Assert.True(Ear.Listen(0.5, after: 0.15).IsSilent);
    }

    [Theory]
    [InlineData("PlaySoundWithEffects", true)]
    [InlineData("PlaySoundWithEffectsChannel", false)]
    [InlineData("PlaySound", false)]
    public void Distortion_adds_overtones_on_its_own_channel_only(string play, bool isDistorted)
    {
        Play(Strip(Instruction("SoundEffectsDistortion", 100f), Instruction(play, High)));
        Ear.Listen(0.5);

        // 3000 Hz is the third harmonic of High, which a pure tone lacks.
        Assert.Equal(isDistorted, Ear.LevelAt(3000) > 0.05);
        Assert.Equal(0.25, Ear.Level, 0.07);
    }

    /// <summary>
    /// Channel volume is held between 0 and 100 percent: 200 plays at the full 0.25 and -10 is
    /// silent. A surviving pitch effect would move the tone to 2000 Hz, so measuring at 1000 Hz
    /// also shows that the stop removed it.
    /// </summary>
    [Theory]
    [InlineData(50, 0.125)]
    [InlineData(200, 0.25)]
    [InlineData(-10, 0)]
    public void The_volume_of_a_channel_outlasts_a_stop_and_its_effects_do_not(float percentage, double level)
    {
        Play(Strip(Instruction("BlockSoundVolumeChannel", percentage, 4f), Instruction("SoundEffectsPitchChannel", 100f, 4f)));
        Manager.GlobalStop();
        Play(Strip(Instruction("PlaySoundWithEffectsChannel", High, 4f)));

        Assert.Equal(level, Ear.Listen(0.5).LevelAt(1000), 0.003);
    }

    [Fact]
    public void Stopping_a_channel_lets_its_strip_go_on_and_leaves_the_others_alone()
    {
        Play(
            Strip(Instruction("PlaySoundWithEffectsChannel", High, 2f), Note("stopped")),
            Strip(Instruction("PlaySoundLooping", Low), Note("never")),
            Strip(Instruction("WaitForTime", 0.2f), Instruction("StopSoundChannel", 2f)));
        // High would block its strip for 2 s, so a "stopped" noted by 0.8 s can only be due to the
        // channel stop at 0.2 s.
        Ear.Listen(0.5, after: 0.3);

        Assert.Equal(["stopped"], Trace);
        Assert.Equal((0.25, 0), (Math.Round(Ear.LevelAt(400), 2), Math.Round(Ear.LevelAt(1000), 2)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stop_or_an_interruption_silences_also_a_sound_that_its_strip_did_not_wait_for(bool isInterrupted)
    {
        // With an interruption the second strip acts at 0.5 s; without one, its 9 s wait keeps
        // InterruptOthers out of reach and GlobalStop does the work at 0.3 s. High lasts 2 s, so
        // it would still sound in the second measurement if left alone.
        Play(
            Strip(Instruction("PlaySoundNonBlockingEffectsChannel", High, 1f), Note("on"), Instruction("PlaySoundLooping", Low), Note("never")),
            Strip(Instruction("WaitForTime", isInterrupted ? 0.5f : 9f), Instruction("InterruptOthers"), Instruction("WaitForTime", 9f)));
        Assert.Equal(0.25, Ear.Listen(0.3).LevelAt(1000), 0.01);

        if (!isInterrupted)
            Manager.GlobalStop();

        Assert.True(Ear.Listen(0.3, after: isInterrupted ? 0.3 : 0.02).IsSilent);
        Assert.Equal(["on"], Trace);
    }

    [Fact]
    public void A_stop_has_ended_effects_and_sounds_that_no_strip_owns_before_anybody_hears_of_it()
    {
        Play(Strip(Instruction("SoundEffectsEcho", 100f), Instruction("WaitForTime", 9f)));
        // Played directly through the engine, this sound would outlast a stop that ended only what
        // strips own.
        var ownerless = Player.PlayAudioClip(new AudioPlaybackOptions { audioClip = Ear.Tone(400, 9), filterChannel = AudioPlaybackEngine.LegacyAudioChannel });
        var channel = ownerless.AudioSource.OutputGroup!;
        var whenTold = new List<(bool IsSilenced, float Echo)>();
        Engine.RegisterExecutionStatusChangedAction((_, _) => whenTold.Add((ownerless.IsDone, channel[MixerParameter.Echo])));
        // Drops anything that registering itself may have reported, so the list holds only what
        // the stop tells.
        whenTold.Clear();
        Assert.Equal(1, channel[MixerParameter.Echo]);

        Manager.FullStop();

        Assert.Equal([(true, 0)], whenTold);
    }

    [Fact]
    public void A_missing_sound_completes_at_once_unless_it_loops()
    {
        // A missing looping sound holds its strip as a real one would, while a missing single
        // sound lets it go on.
        Play(Strip(Instruction("PlaySound", 99_999f), Note("once"), Instruction("PlaySoundLooping", -3f), Note("never")));
        Assert.Equal(["once"], Trace);
        World.StepSeconds(1);

        Assert.Equal(["once"], Trace);
        Assert.Equal(["No sound clip found for index=99999", "No sound clip found for index=-3"], Complaints);
    }

    /// <summary>
    /// The project and the block both store a clip under the tested number, so the number alone
    /// decides which bank answers: 7 finds the library's 400 Hz, -5 the project's 600 Hz and -1200
    /// the block's 800 Hz.
    /// </summary>
    [Theory]
    [InlineData(7, 400)]
    [InlineData(-5, 600)]
    [InlineData(-1200, 800)]
    public void A_number_finds_its_bank(float number, double hertz)
    {
        var project = new ProjectAudioBank(NewFolder("project"));
        var block = new PCompositeBlockDefinition { typeName = "Noisy", canvas = Running([Step("Start"), Step("PlaySound", number), Step("End")]) };
        block.compositeBlockAudioBank = new CompositeBlockAudioBank(NewFolder("block"), block);
        project.StoreAudioClip((int)number, Ear.Tone(600, 1), 0, 1, null);
        block.compositeBlockAudioBank.StoreAudioClip((int)number, Ear.Tone(800, 1), 0, 1, null);
        Engine.Environment.ProjectAudioBank = project;
        Define(block);

        Play(Strip(Instruction("Noisy")));

        Assert.Equal(0.25, Ear.Listen(0.4).LevelAt(hertz), 0.01);
    }

    /// <summary>
    /// Cropping from 1.5 to 2.5 s leaves one second, which the voice then alters: Chipmunk plays
    /// 1.6 times as high and lasts 1 / 1.6 = 0.625 s. An unknown name is reported and plays as if
    /// there were no filter.
    /// </summary>
    [Theory]
    [InlineData(null, 1000, 1)]
    [InlineData("Chipmunk", 1600, 0.625)]
    [InlineData("Monster", 637, 1.18)]
    [InlineData("Halixo", 1189, 1.1)]
    [InlineData("SlowMo", 550, 1.82)]
    [InlineData("Unheard of", 1000, 1)]
    [MayLog("UserRecordedSoundFilters")]
    public void A_recording_on_a_channel_is_cropped_amplified_and_given_its_voice(string? filter, double hertz, double seconds)
    {
        var bank = new ProjectAudioBank(NewFolder("project"));
        bank.StoreAudioClip(-1, Ear.Tone(1000, 3, level: 0.02), beginTime: 1.5f, endTime: 2.5f, filter);
        Engine.Environment.ProjectAudioBank = bank;

        for (var time = 0; time < 2; time++)
        {
            // Begins a new measurement; otherwise GoOn would add the second round's duration to
            // the first.
            Ear.Listen(0);
            Play(Strip(Instruction("PlaySoundWithEffects", -1f)));

            Assert.Equal(hertz, Ear.GoOn(0.5).Frequency, 10.0);
            Assert.Equal(seconds, Ear.GoOn(2).Duration, 0.07);
            Assert.InRange(Ear.Peak, 0.12, 0.4);
        }

        Assert.Equal(filter == "Unheard of", Complaints.Contains("User Recorded Sound filter not found: " + filter));
    }

    [Fact]
    public void The_effects_that_name_no_channel_change_recordings_too()
    {
        var bank = new ProjectAudioBank(NewFolder("project"));
        bank.StoreAudioClip(-1, Ear.Tone(1000, 1, level: 0.02), beginTime: 0, endTime: 1, filterName: null);
        Engine.Environment.ProjectAudioBank = bank;

        Play(Strip(Instruction("SoundEffectsPitch", 100f), Instruction("PlaySoundWithEffects", -1f)));

        Assert.Equal(2000, Ear.Listen(0.5).Frequency, 40.0);
    }

    [Fact]
    [MayLog("GlobalFilters")]
    public void A_channel_that_does_not_exist_is_reported_and_plays_plainly()
    {
        // Each of the two instructions names channel 5, hence two identical messages, and the
        // pitch stays at 1000 Hz.
        Play(Strip(Instruction("SoundEffectsPitchChannel", 100f, 5f), Instruction("PlaySoundWithEffectsChannel", High, 5f)));

        Assert.Equal(0.25, Ear.Listen(0.5).LevelAt(1000), 0.003);
        Assert.Equal(Enumerable.Repeat("No mixer group for channel: 5 max channel number is: 4", 2), Complaints);
    }

    [Fact]
    public void The_microphone_listens_while_the_project_has_a_block_that_reads_it()
    {
        var device = new FedMicrophone { Signal = _ => 0.1 };
        World.Sound.Microphone.Device = device;

        Visit(Giving(new PDataBlock("MicrophoneLevel")));
        World.StepSeconds(0.2);
        Assert.Equal(4.9f, new Programming.AtomicBlocks.MicrophoneLevelValue().GetValue(Engine.RootScope));
        Visit(Running([Step("Start")]));

        Assert.False(device.IsOpen);

        void Visit(PCanvas canvas) =>
            CanvasHandler.Instance.RunAllBlockVisitors(new PProject(null, NewFolder("project"), new PProgram(canvas, null, null, null), null, null));
    }
}
