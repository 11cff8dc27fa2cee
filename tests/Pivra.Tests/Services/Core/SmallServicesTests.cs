using System.Numerics;
using Engine.Objects;
using Engine.Platform;
using Engine.Sound;
using Engine.Ui;
using Kivo.Core;
using Kivo.Core.Sound;
using Kivo.Core.Tweens;
using Newtonsoft.Json;

namespace Pivra.Tests.Services.Core;

public sealed class SmallServicesTests : ServicesTest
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

    [Fact]
    public void AnOrientationIsLockedToldAndRestored()
    {
        Start();
        var (screen, changes) = (Root.screenService, 0);
        screen.OnOrientationChangedEvent += () => changes++;
        screen.EnableAutoRotation();
        screen.CacheScreenOrientation();

        screen.LockOrientationTo(ScreenOrientation.Portrait);
        World.Step(2);
        Assert.Equal((true, false, 1), (screen.IsPortrait, World.Rotation.TurnsToPortrait, changes));

        screen.RestoreCachedScreenOrientation();
        Assert.Equal((ScreenOrientation.AutoRotation, true), (World.Rotation.Orientation, World.Rotation.TurnsToPortrait));
    }

    [Fact]
    public void MovesWaitOutTheirDelayAndAllThatEndInAFrameAreEnded()
    {
        var tween = World.CreateObject("Moved").AddComponent<CurveTween>();
        var ended = 0;
        for (var i = 0; i < 2; i++)
            tween.Move(new() { [MoveKey.FINAL_POS] = new Vector3(10, 0, 0), [MoveKey.DELAY] = 1f, [MoveKey.DURATION] = 2f, [MoveKey.END_ACTION] = () => { ended++; } });

        World.StepSeconds(2);
        Assert.Equal(5, tween.Transform.Position.X, 0.01);
        Assert.True(World.StepUntil(() => ended > 0));
        Assert.Equal((10, 2), (tween.Transform.Position.X, ended));

        var size = World.CreateObject("Sized").AddComponent<SizeTween>();
        size.Move(new() { [MoveKey.FINAL_SIZE] = new Vector2(7, 8), [MoveKey.DURATION] = 0f });
        Assert.Equal(new Vector2(7, 8), ((RectTransform)size.Transform).SizeDelta);
    }

    [Fact]
    public void APoolGrowsOnlyWhileAllItsCopiesAreTaken()
    {
        var pool = new ObjectPool<Label>(new Template("Row", row => row.AddComponent<Label>()), 2);
        Label Take()
        {
            var label = pool.GetFirstAvailable();
            label.Object.SetActive(true);
            return label;
        }

        Label[] taken = [Take(), Take(), Take()];
        taken[1].Object.SetActive(false);

        Assert.Same(taken[1], Take());
        Assert.Equal(3, World.FindComponents<Label>(withInactive: true).Count);
    }

    [Fact]
    public void ADictionaryIsStoredAsTwoListsOfOneLength()
    {
        var json = JsonConvert.SerializeObject(new SerializableDictionary<string, int> { ["a"] = 1, ["b"] = 2 });
        var uneven = Assert.ThrowsAny<Exception>(() => JsonConvert.DeserializeObject<SerializableDictionary<string, int>>("{ keys: ['a', 'b'], values: [1] }"));

        Assert.Equal("""{"keys":["a","b"],"values":[1,2]}""", json);
        Assert.Equal(2, JsonConvert.DeserializeObject<SerializableDictionary<string, int>>(json)!["b"]);
        Assert.StartsWith("there are 2 keys and 1 values", uneven.GetBaseException().Message);
    }
}
