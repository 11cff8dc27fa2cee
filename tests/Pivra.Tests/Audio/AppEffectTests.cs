/*
 * Works out from the mixed sound which effects began, and in what order. The constructor gives
 * each clip a tone of its own pitch, swaps a collection of these tones into the effects controller
 * and then subscribes Listen to the mix. While the world steps, Listen cuts the sound into blocks,
 * asks Holds for each pitch and adds newcomers to a list. After clears that list, runs an action,
 * lets time pass and returns the names for the test to compare.
 */
using Engine.Input;
using Engine.Resources;
using Engine.Sound;
using Halix;
using Pivra.Tests.Journeys;
using Pivra.Tests.Lobby.Menu;
using Tests;

namespace Pivra.Tests.Audio;

/// <summary>Which effects are heard on the way through the app, each once. A tone stands in for each, so that the mix tells them apart.</summary>
public sealed class AppEffectTests : MenuTest
{
    /// <summary>
    /// A block lasts a 25th of a second, in which the pitches of PitchOf make whole numbers of
    /// cycles: 400 Hz makes 16, 550 Hz makes 22. That keeps one tone from showing up in the measure
    /// of its neighbour.
    /// </summary>
    private const int BlockLength = SoundSystem.SampleRate / 25;

    /// <summary>All but those of the models on the table, who sound when they like.</summary>
    private static readonly EAudioClip[] Clips =
        [EAudioClip.CreativeCanvasClose, .. Enum.GetValues<EAudioClip>().Where(clip => clip is >= EAudioClip.Button and (< EAudioClip.Robot1 or > EAudioClip.Robot5))];

    private readonly List<float> block = [];
    private readonly List<EAudioClip> heard = [];
    /// <summary>
    /// The clips found in the previous block. Listen compares with them, so a tone that spans
    /// several blocks is noted once.
    /// </summary>
    private HashSet<EAudioClip> sounding = [];

    public AppEffectTests()
    {
        ToLobby();
        // Music would reach the same mix and could be taken for one of the tones.
        Prefs.SetMusicVolume(0);
        foreach (var clip in Clips)
            World.Resources.Add($"{clip}", Ear.Tone(PitchOf(clip), 0.2, frequency: SoundSystem.SampleRate));
        var entries = Clips.Select(clip => $$"""{ "_clipType": "{{clip}}", "_isOneShot": {{(clip == EAudioClip.HardwareWaitConnect ? "false" : "true")}}, "_clips": ["{{clip}}"] }""");
        World.Resources.Add("Tones", new TextResource("Tones", $$"""{ "_audioEntries": [{{string.Join(',', entries)}}] }"""));
        World.Runner.StartRoutine(AudioCollection.Load(World, "Tones", tones => AudioManager.Instance!.SfxAudioController!.ChangeCollection(tones!)));
        // The steps let the routine load and swap the collection before listening starts.
        World.Step(3);
        World.Sound.Heard += Listen;
    }

    [Fact]
    public void Activities_are_heard_as_they_open_and_as_they_beckon()
    {
        Open(ModelType.Cat);
        Assert.Equal("ButtonForward CardboardPan FirstActivityUnlock FirstKeyActivityJump", After(() => World.Tap("Theme 210"), seconds: 6));

        Complete(211);
        Tap(Back);
        Assert.Equal(
            "ButtonForward CardboardPan ActivityBrickUnlock PadlockOpen SecondActivityUnlock SecondKeyActivityJump",
            After(() => World.Tap("Theme 210"), seconds: 9));
    }

    [Fact]
    public void The_box_shuts_before_an_activity_and_opens_after_it_and_pages_are_turned_between()
    {
        Open(ModelType.Cat);
        Tap("Theme 210");

        Assert.Equal("ActivitySelectionEnter CardboardClose", After(() => World.Tap("Activity 211"), seconds: 7));
        Assert.Equal("BuildingInstructionsForward", After(() => World.Tap("Keys/Next")));
        Assert.Equal("BuildingInstructionsBack", After(() => World.Tap("Keys/Previous")));
        Assert.Equal("ButtonBack CardboardOpen", After(() => World.Tap("Sheet/Leave"), seconds: 2));
    }

    [Fact]
    public void The_creative_canvas_swooshes_open_and_is_closed_with_one_sound()
    {
        Open(ModelType.CreativeCanvas);
        Assert.Equal("CreativeCanvasClose", After(() => World.Tap(Back)));

        Assert.Equal("TransitionSwoosh HardwareWaitConnect HardwareConnected", After(() => Whole.OpenSample("AirGuitar")));
    }

    [Fact]
    public void A_hub_is_called_while_it_connects_and_cheered_once_it_is_there()
    {
        Whole.Open(211, connects: false);

        Assert.Equal("HardwareWaitConnect HardwareConnected", After(Whole.Connect));
        Assert.False(AudioManager.Instance!.IsSFXPlaying);
    }

    [Fact]
    public void An_updated_hub_is_cheered_when_it_is_back_and_not_before()
    {
        // The old firmware has to be there before the hub is switched on, or the update button
        // that the test waits for wouldn't be offered.
        Whole.Hub.InstallOldFirmware();
        Whole.Open(111, connects: false);
        Whole.Hub.SwitchOn();
        Whole.Until(() => World.Spy("Firmware/Update") is not null);

        Assert.Equal("Button HardwareWaitConnect HardwareConnected", After(() => World.Tap("Firmware/Update"), seconds: 25));
    }

    /// <returns>What began to sound.</returns>
    private string After(Action action, double seconds = 1)
    {
        heard.Clear();
        action();
        World.StepSeconds(seconds);
        return string.Join(' ', heard);
    }

    /// <summary>
    /// Places in Clips are 150 Hz apart: the first clip sounds at 400 Hz, the second at 550 Hz. A
    /// clip outside Clips would have index -1 and get 250 Hz.
    /// </summary>
    private static double PitchOf(EAudioClip clip) => 400 + 150 * Array.IndexOf(Clips, clip);

    /// <summary>
    /// Measures the amplitude of one pitch. Summing against both sine and cosine makes the phase
    /// irrelevant, and the window, which averages 1, softens the ends of the block. A tone of
    /// amplitude 0.25 gives about 0.25 when it fills the block and 0.125 when it fills half of it,
    /// both above the limit of 0.06.
    /// </summary>
    private static bool Holds(List<float> samples, double pitch)
    {
        var (sine, cosine) = (0.0, 0.0);
        for (var i = 0; i < samples.Count; i++)
        {
            var (turn, window) = (Math.Tau * pitch * i / SoundSystem.SampleRate, 1 - Math.Cos(Math.Tau * i / samples.Count));
            sine += samples[i] * window * Math.Sin(turn);
            cosine += samples[i] * window * Math.Cos(turn);
        }

        return 2 * double.Hypot(sine, cosine) / samples.Count > 0.06;
    }

    private void Listen(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < samples.Length; i += SoundSystem.Channels)
        {
            // One channel is enough. Samples stay in the block between calls, so the length of the
            // delivered spans needn't match that of a block.
            block.Add(samples[i]);
            if (block.Count < BlockLength)
                continue;

            // A quiet block skips the measuring and counts as silence, after which the same clip
            // can be noted again.
            HashSet<EAudioClip> now = block.Exists(sample => Math.Abs(sample) > 0.05f) ? [.. Clips.Where(clip => Holds(block, PitchOf(clip)))] : [];
            // Clips that begin within the same block are listed in the order of Clips, since their
            // true order can't be told.
            heard.AddRange(now.Except(sounding));
            sounding = now;
            block.Clear();
        }
    }
}
