using Engine.Objects;
using Engine.Sound;
using Kivo.Core.Sound;
using Pivra.Tests.Services;

namespace Spare.Tests.Services;

public sealed class SoundSwitchTests : ServicesTest
{
    [Fact]
    public void SoundsAreOffAtFirstAndEachSwitchMutesItsOwnSources()
    {
        Start();
        AudioSource Source(SoundType type) => World.CreateObject("Source").AddComponent<SoundRegistrator>(made => made.SoundType = type).GetComponent<AudioSource>()!;
        var (music, effect) = (Source(SoundType.Music), Source(SoundType.Sfx));
        var told = new List<bool>();
        Root.soundService.MusicEnabledChanged += told.Add;
        World.Step();
        Assert.Equal((true, true), (music.Mute, effect.Mute));

        Root.soundService.MusicEnabled = true;
        Root.soundService.MusicEnabled = true;

        Assert.Equal((false, true, 1), (music.Mute, effect.Mute, World.Preferences.GetInt("SoundServiceState")));
        Assert.Equal([true], told);
        Restart();
        Assert.Equal((true, false), (Root.soundService.MusicEnabled, Root.soundService.SfxEnabled));
    }
}
