using Engine.Objects;
using Engine.Resources;
using Halix;
using Tests;

namespace Spare.Tests.Audio;

public sealed class AudioTriggerTests() : AppTest(AppResources.Load())
{
    [Theory]
    [InlineData("Button", true)]
    [InlineData("button", false)]
    public void An_effect_is_played_by_its_exact_name(string name, bool sounds)
    {
        World.Resources.Add("800", Ear.Tone(800, 1));
        World.Resources.Add("TestSFX", new TextResource("TestSFX", """{ "_audioEntries": [{ "_clipType": "Button", "_clips": ["800"] }] }"""));
        World.Resources.Add("TestMusic", new TextResource("TestMusic", """{ "_audioEntries": [] }"""));
        var audio = World.Instantiate(World.Resources.Load<Template>(ShellBlueprints.AudioManagerPath)!).GetComponent<AudioManager>()!;
        World.Runner.StartRoutine(audio.DoChangeSoundCollections("Test"));
        World.Step(5);

        audio.Object.AddComponent<AudioTrigger>().PlaySFX(name);
        World.Step(2);

        Assert.Equal(sounds, audio.IsSFXPlaying);
    }
}
