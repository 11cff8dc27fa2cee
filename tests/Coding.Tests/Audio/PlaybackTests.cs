/*
 * Checks the jobs of the audio player: when their callbacks come, how sources are pooled, and how
 * previews, volumes and mixers shape what is heard. The tests start tones through Player, let time
 * pass by stepping the world or listening, and measure the level at a frequency, so that tones
 * that sound together can be told apart. Callbacks leave their mark in Trace.
 */
using Engine.Objects;
using Engine.Sound;
using Modules.SnapSystem;
using Programming;
using Tests;

namespace Coding.Tests.Audio;

public sealed class PlaybackTests : SoundTest
{
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_callback_of_a_stopped_sound_comes_in_the_next_frame_unless_it_is_cancelled(bool cancels, int calls)
    {
        var clip = Ear.Tone(400, 1);
        // The tone lasts one second and loops, so it still plays when it is stopped at 1.5
        // seconds.
        var job = Player.PlayAudioClip(new() { audioClip = clip, loop = true, useResourceScope = true, OnDonePlayingSounds = () => Trace.Add("done") });
        World.StepSeconds(1.5);

        job.StopPlayback(cancels);
        // The callback must not run inside StopPlayback, where it could surprise the caller.
        Assert.Empty(Trace);
        World.Step();
        Assert.Equal(calls, Trace.Count);

        Assert.True(Ear.Listen(0.2).IsSilent);
        Assert.Equal((calls, false), (Trace.Count, clip.IsAlive()));
    }

    [Fact]
    public void An_old_job_never_reaches_the_sound_of_a_new_one()
    {
        var ended = Start(400, () => Trace.Add("first"));
        ended.StopPlayback(cancelDoneCallback: false);
        Start(600);
        ended.StopPlayback(cancelDoneCallback: false);
        World.Step();
        Assert.Equal(["first"], Trace);

        // The new job gets the source that the ended one had, so stopping the old job once more
        // would silence the 800 hertz tone if it still reached that source.
        Assert.Same(ended.AudioSource, Start(800).AudioSource);
        ended.StopPlayback(cancelDoneCallback: false);

        Assert.True(ended.IsDone);
        Assert.Equal(0.25, Ear.Listen(0.5).LevelAt(600), 0.01);
        Assert.Equal(0.25, Ear.LevelAt(800), 0.01);
    }

    [Fact]
    public void The_pool_grows_as_needed_and_keeps_fifteen_sources()
    {
        for (var i = 0; i < 17; i++)
            Start(400, () => Trace.Add("done"));
        Assert.Equal(17, Player.Object.GetComponentsInChildren<AudioSource>().Count);

        // All of the one-second tones have ended by now, and the two sources beyond fifteen are
        // gone.
        World.StepSeconds(1.1);

        Assert.Equal((17, 15), (Trace.Count, Player.Object.GetComponentsInChildren<AudioSource>().Count));
    }

    [Fact]
    public void Previews_silence_all_else_until_the_last_of_them_is_over()
    {
        Player.PlayAudioClip(new() { audioClip = Ear.Tone(600, 1), loop = true });
        Player.InteractionSoundVolume = 0.4f;
        Player.PlayAudioClip(AudioPlaybackOptions.PreviewOf((int)Low, null));
        var longer = Player.PlayAudioClip(AudioPlaybackOptions.PreviewOf((int)High, null));
        // Set after the previews began, and they keep the volume they started with: 0.4 of the
        // usual 0.25 gives the 0.1 expected below.
        Player.InteractionSoundVolume = 1;

        // After 0.6 seconds the shorter preview is over, yet the looping tone must stay silent
        // because the longer one goes on.
        Ear.Listen(0.5, after: 0.6);
        Assert.Equal((0, 0.1), (Math.Round(Ear.LevelAt(600), 2), Math.Round(Ear.LevelAt(1000), 2)));
        longer.StopPlayback(cancelDoneCallback: true);

        Assert.Equal(0.25, Ear.Listen(0.5, after: 0.05).LevelAt(600), 0.005);
    }

    [Fact]
    public void The_host_can_take_the_sound_into_a_mixer_of_its_own()
    {
        var host = new AudioMixer(World);
        // Minus 20 decibels are a tenth of the amplitude, so the usual 0.25 is heard as 0.025.
        host.Master[MixerParameter.Volume] = -20;

        Player.SetProgramSoundDestination(host.Master);
        Start(400);

        Assert.Equal(0.025, Ear.Listen(0.5).Peak, 0.001);
        Assert.Throws<ArgumentException>(() => Player.SetProgramSoundDestination(Player.FilteredSoundMixerGroup));
    }

    [Fact]
    public void The_sounds_of_the_canvas_do_not_follow_the_volume_of_blocks()
    {
        Player.BlockSoundVolume = 0;

        Assert.All(["Grab", "Delete", "Snap", "Drop", "EnableTrigger", "DisableTrigger", "Duplicate", "Undo", "Redo"], key =>
        {
            SnapSystemConfiguration.SnapSoundRepo!.PlaySound(key);
            Assert.False(Ear.Listen(0.3).IsSilent);
            // Lets the sound die away, so that the next key is not passed by the rest of this one.
            World.StepSeconds(2);
        });
    }

    private static AudioJob Start(double hertz, Action? whenDone = null) =>
        Player.PlayAudioClip(new() { audioClip = Ear.Tone(hertz, 1), OnDonePlayingSounds = whenDone });
}
