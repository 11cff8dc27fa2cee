/*
 * Plays tones through the audio manager and measures how loud each frequency is in the mix. The
 * constructor registers the tones and two JSON collections, creates the manager from its template
 * and loads the collections with Change. A test then starts or stops clips, lets the ear listen
 * for a while and compares levels with AssertLevels. A tone at full volume measures 0.25, from
 * which the other expected levels follow. The test of rounds needs no manager and works on a bare
 * entry.
 */
using Engine.Objects;
using Engine.Resources;
using Halix;
using Tests;
using static Halix.EAudioClip;

namespace Pivra.Tests.Audio;

/// <summary>Each clip is a second of a tone, and its path is its frequency.</summary>
public sealed class AudioManagerTests : AppTest
{
    /// <summary>
    /// GateFinish shares its clip with MenuBackgroundMusic1 and adds a snapshot, which the test of
    /// the mix relies on. The volume of 0.8 brings MenuBackgroundMusic2 to 0.25 × 0.8 = 0.2.
    /// </summary>
    private const string Music = """
        { "_audioEntries": [
          { "_clipType": "MenuBackgroundMusic1", "_isLoopable": true, "_mixer": "Music", "_clips": ["200"] },
          { "_clipType": "MenuBackgroundMusic2", "_isLoopable": true, "_volume": 0.8, "_clips": ["400"] },
          { "_clipType": "MenuBackgroundMusic3", "_isLoopable": true, "_clips": ["600"] },
          { "_clipType": "GateFinish", "_snapshot": "Far", "_clips": ["200"] } ] }
        """;

    private const string Effects = """
        { "_audioEntries": [
          { "_clipType": "Button", "_isOneShot": true, "_clips": ["800"] },
          { "_clipType": "MenuIn", "_delay": 0.5, "_clips": ["1000"] },
          { "_clipType": "HardwareWaitConnect", "_isLoopable": true, "_clips": ["1000"] } ] }
        """;

    private readonly AudioManager audio;
    private readonly Ear ear;

    public AudioManagerTests()
        : base(AppResources.Load())
    {
        for (var hertz = 200; hertz <= 1000; hertz += 200)
            World.Resources.Add($"{hertz}", Ear.Tone(hertz, 1));
        // The resource names are the prefix given to Change followed by "Music" or "SFX".
        World.Resources.Add("TestMusic", new TextResource("TestMusic", Music));
        World.Resources.Add("TestSFX", new TextResource("TestSFX", Effects));
        ear = new Ear(World);
        audio = World.Instantiate(World.Resources.Load<Template>(ShellBlueprints.AudioManagerPath)!).GetComponent<AudioManager>()!;
        Change("Test");
    }

    [Fact]
    public void A_cross_fade_lets_one_music_go_as_the_other_comes()
    {
        audio.PlayMusic(MenuBackgroundMusic1, fade: false);
        World.StepSeconds(1);

        audio.CrossFade(MenuBackgroundMusic2);

        // The window of 0.05 seconds is centred on the middle of the fade, where both are at half
        // their level: 0.25 / 2 = 0.125 and 0.2 / 2 = 0.1.
        AssertLevels(ear.Listen(0.05, after: audio.MusicAudioController!.StandardFadeDuration / 2 - 0.025), (200, 0.125), (400, 0.1));
        AssertLevels(ear.Listen(0.5, after: 1), (200, 0), (400, 0.2));
    }

    [Fact]
    public void Fades_that_overlap_each_keep_to_their_own_music()
    {
        foreach (var music in new[] { MenuBackgroundMusic1, MenuBackgroundMusic2, MenuBackgroundMusic3 })
        {
            audio.CrossFade(music);
            World.StepSeconds(0.5);
        }

        AssertLevels(ear.Listen(0.5, after: 1.1), (200, 0), (400, 0), (600, 0.25));
        audio.StopMusic(fade: true);
        // Music that is fading out still counts as playing; it stops counting once the fade is
        // over.
        Assert.True(audio.IsMusicPlaying);

        Assert.True(ear.Listen(0.5, after: 1.6).IsSilent);
        Assert.False(audio.IsMusicPlaying);
    }

    [Fact]
    public void A_one_shot_fades_in_by_itself_and_outlives_the_current_effect()
    {
        audio.PlaySfx(HardwareWaitConnect);
        audio.PlaySfx(Button, fade: true);
        // The one-shot is still early in its fade and averages 0.05, while the current effect
        // already sounds at its full 0.25.
        AssertLevels(ear.Listen(0.1), (1000, 0.25), (800, 0.05));

        audio.ToggleSfxPlayback(false);
        audio.PlaySfx(HardwareWaitConnect);

        // With playback switched off the current effect falls silent and a new request for it is
        // ignored. The button's tone lasts one second and this window closes 0.9 seconds after its
        // start, so it must still be heard in full.
        AssertLevels(ear.Listen(0.5, after: 0.3), (1000, 0), (800, 0.25));
    }

    [Fact]
    public void An_effect_that_has_ended_is_not_confused_with_what_its_source_plays_next()
    {
        audio.PlaySfx(MenuIn);
        // The delay of 0.5 seconds and the tone of one second end at 1.5, so after 1.6 seconds the
        // effect is over. The stop below must then not cut the button short.
        Assert.Equal(0.5, ear.Listen(1.6).FirstSound, 0.01);

        audio.PlaySfx(Button);
        audio.StopSfx();

        AssertLevels(ear.Listen(0.5), (800, 0.25));
    }

    [Fact]
    public void The_volumes_follow_the_settings()
    {
        audio.PlayMusic(MenuBackgroundMusic2, fade: false);

        Prefs.SetMusicVolume(0.5f);
        Prefs.SetSFXVolume(0.2f);
        audio.PlaySfx(Button);

        // Setting, entry volume and tone multiply: 0.25 × 0.8 × 0.5 = 0.1 for the music and 0.25 ×
        // 0.2 = 0.05 for the effect.
        AssertLevels(ear.Listen(0.5), (400, 0.1), (800, 0.05));
    }

    [Fact]
    public void An_entry_with_the_same_clips_and_a_snapshot_only_changes_the_mix()
    {
        audio.MasterMixer!.AddSnapshot(new("Far", new Dictionary<string, float> { ["MusicVolume"] = -20 }));
        audio.PlayMusic(MenuBackgroundMusic1, fade: false);

        audio.PlayMusic(GateFinish, fade: false);

        // The music plays on, since both entries name the same clip, but -20 dB is a tenth of the
        // amplitude: 0.25 becomes 0.025. The wait lets the mix settle first.
        AssertLevels(ear.Listen(0.5, after: 1.5), (200, 0.025));
    }

    [Fact]
    [MayLog("AudioManager")]
    public void A_collection_may_start_its_music_and_one_that_is_missing_leaves_the_old_one()
    {
        // Music[1..] drops the opening brace, because the text before it brings its own. No
        // "OtherSFX" is added, so the button heard below must come from the old effects.
        World.Resources.Add("OtherMusic", new TextResource("OtherMusic", """{ "_playOnAwake": true, "_defaultClip": "MenuBackgroundMusic3", """ + Music[1..]));
        audio.PlayMusic(MenuBackgroundMusic1, fade: false);

        Change("Other");
        audio.PlaySfx(Button);

        AssertLevels(ear.Listen(0.5), (200, 0), (600, 0.25), (800, 0.25));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_clip_of_an_entry_comes_once_in_a_round(bool isRandom)
    {
        var entry = new AudioClipEntry { Random = isRandom };
        entry.PopulateClips([Ear.Tone(1, 0), Ear.Tone(2, 0), Ear.Tone(3, 0)]);

        // Thirty draws make ten rounds of three. The first letter of a clip's name tells which
        // tone it is.
        var rounds = Enumerable.Range(0, 30).Select(_ => entry.GetClip()!.Name[0]).Chunk(3).Select(round => new string(round)).ToList();

        Assert.All(rounds, round => Assert.Equal("123", string.Concat(round.Order())));
        // If the six orders are equally likely, ten random rounds all come out as "123" about once
        // in 60 million runs.
        Assert.Equal(isRandom, rounds.Exists(round => round != "123"));
    }

    /// <summary>
    /// The tolerance of 0.012 is less than half of 0.025, the smallest level expected of a sounding
    /// tone, so silence can't pass for one.
    /// </summary>
    private static void AssertLevels(Ear heard, params (double Hertz, double Level)[] tones) =>
        Assert.All(tones, tone => Assert.Equal(tone.Level, heard.LevelAt(tone.Hertz), 0.012));

    /// <summary>
    /// The routine needs some frames to load both collections. The six steps are a fixed allowance,
    /// not a wait for its end.
    /// </summary>
    private void Change(string collections)
    {
        audio.StartRoutine(audio.DoChangeSoundCollections(collections));
        World.Step(6);
    }
}
