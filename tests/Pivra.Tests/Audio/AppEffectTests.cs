using Engine.Input;
using Engine.Objects;
using Engine.Ui.Building;
using Halix;
using Pivra.Tests.Lobby.Menu;

namespace Pivra.Tests.Audio;

/// <summary>Which effects are heard on the way through the app, each once.</summary>
public sealed class AppEffectTests : MenuTest
{
    private readonly Dictionary<CAudioSource, AudioClipEntry?> playing = [];
    private readonly List<EAudioClip> heard = [];

    public AppEffectTests()
    {
        ToLobby();
        AudioManager.Instance!.Following(Listen);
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

    /// <returns>What began to sound, but for what the lobby does by itself.</returns>
    private string After(Action action, double seconds = 1)
    {
        heard.Clear();
        action();
        World.StepSeconds(seconds);
        return string.Join(' ', heard.Where(clip => clip is < EAudioClip.Robot1 or > EAudioClip.Robot5 && !clip.ToString().EndsWith("Fidget", StringComparison.Ordinal)));
    }

    private void Listen()
    {
        foreach (var source in AudioManager.Instance!.SfxAudioController!.Object.GetComponentsInChildren<CAudioSource>())
        {
            var entry = source.Source.IsPlaying ? source.CurrentEntry : null;
            if (entry is not null && entry != playing.GetValueOrDefault(source))
                heard.Add(entry.ClipType);
            playing[source] = entry;
        }
    }
}
