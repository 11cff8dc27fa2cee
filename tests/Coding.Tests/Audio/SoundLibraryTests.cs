/*
 * Checks the sound library as a picker uses it: items resolve to an index, and that index to a
 * clip and an icon; previews can be broken off; and the placeholder picture is shared, so no user
 * of it may destroy it.
 */
using Coding.Tests.Model;
using Engine.Objects;
using Programming;
using Programming.Block.View;
using Tests;

namespace Coding.Tests.Audio;

public sealed class SoundLibraryTests : ProgramTest
{
    private readonly Ear ear;

    public SoundLibraryTests() => ear = new Ear(World);

    [Fact]
    public void An_item_leads_to_its_clip_and_its_picture()
    {
        var library = SoundLibrary.Instance!.SoundBigLibrary();

        Assert.NotEmpty(library.Categories);
        Assert.All(library.Categories, category =>
        {
            var item = category.Items[^1];
            var index = library.ValueForItem(item);
            Assert.EndsWith("/" + ConfigurableAudioBank.Instance!.GetAudioClip(index)!.Name, item.ItemID);
            Assert.NotSame(SpriteRepo.Instance!.UnknownSprite, SoundLibrary.Instance.GetIconForIndex(index));
        });
    }

    [Fact]
    public void An_interrupted_preview_falls_silent_and_completes()
    {
        var item = SoundLibrary.Instance!.SoundBigLibrary().Categories[0].Items[0];
        var completions = 0;

        item.PreviewAction(() => completions++);
        Assert.False(ear.Listen(0.15).IsSilent);
        item.InterruptPreview();
        // The second interruption must do nothing: the completion callback still runs exactly
        // once.
        item.InterruptPreview();

        Assert.True(ear.Listen(0.1, after: 0.02).IsSilent);
        Assert.Equal(1, completions);
    }

    [Fact]
    public void The_picture_of_an_unknown_sound_outlives_whoever_has_shown_it()
    {
        var cache = new IconLookCache(1);
        var flavour = ValueFlavour.FromString("SoundID")!;

        var unknown = cache.Lookup(flavour, 99_999)!.IconSprite;
        using (var display = new BasicResourceScope())
            display.AddResource(unknown!, isEngineResource: false);
        // By now a disposed scope has held the picture as its own resource. Looking up another
        // sound in a cache created with 1 puts the placeholder at risk a second time, and the step
        // gives a delayed destruction the chance to show.
        cache.Lookup(flavour, 0);
        World.Step();

        Assert.Same(SpriteRepo.Instance!.UnknownSprite, unknown);
        Assert.True(unknown.IsAlive());
    }
}
