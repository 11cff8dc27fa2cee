/*
 * Checks how an activity's block list becomes a palette and how unlocked blocks are merged into
 * the palette of free play. The merge works on palettes stored on disk, so a test writes them with
 * Store first, then merges and compares. Tabs and Filters turn a palette into one line of text,
 * which makes the order of the entries part of each check.
 */
using Engine.Files;
using Halix;
using Programming;
using Programming.Palette;
using Utilities;

namespace Pivra.Tests.Activities;

public sealed class PaletteMergeTests : AppTest
{
    /// <summary>
    /// The blocks cover the cases: Purr, Plus and Start are to be unlocked, Secret is listed but
    /// not to be unlocked, and Unlisted is not explicit in the palette and so never appears.
    /// </summary>
    private readonly ActivityData source = new()
    {
        Id = 1,
        Model = ModelType.Cat,
        Blocks =
        {
            CompositeBlocks = { Blocks = [new() { Name = "Purr", Model = ModelType.Cat, Category = "Composite_Block", ExplicitInPalette = true, ToUnlock = true, ConsumableAmount = 2 }] },
            AtomicBlocks = { Blocks = [Block("Plus", "Math", toUnlock: true), Block("Start", "Sound", toUnlock: true), Block("Secret", "Hardware"), new() { Name = "Unlisted" }] },
        },
    };

    /// <summary>
    /// Start is already here under FlowControl, while the source has it under Sound, so the merge
    /// has to cope with a block that both have.
    /// </summary>
    private readonly ActivityData freePlay = new()
    {
        Id = 2,
        Model = ModelType.Cat,
        ShowTabs = true,
        ShowNewSoundBlockButton = true,
        ShowNewCompositeBlockButton = true,
        Blocks = { AtomicBlocks = { Blocks = [Block("Near", "AdvSensor"), Block("Start", "FlowControl")] } },
    };

    public PaletteMergeTests()
    {
        var theme = new ActivityTheme { Model = ModelType.Cat };
        theme.SetActivityData([source, freePlay], setIds: true);
        var models = new ModelList();
        models.Add(new ModelListEntry(ModelType.Cat, new ActivityThemeList(ModelType.Cat)));
        models.Models[0].ThemeList.Add(theme);
        DataStorage.OnLoaded(new DataStorageContent(models, null));
    }

    [Fact]
    public void Without_tabs_all_listed_blocks_go_into_one()
    {
        var palette = PaletteJsonParser.ConvertActivityDataToPaletteModel(source);

        Assert.Equal("Tab0=ABCDEF", Tabs(palette));
        // Entries with nothing behind ">" have no constant tab. The limit of 2 checked below comes
        // from Purr's ConsumableAmount.
        Assert.Equal("^SetBlockColor> ^StripParameter-> ^Parameter-> ^/Cat/Purr$>Tab0 ^Plus$>Tab0 ^Start$>Tab0 ^Secret$>Tab0", Filters(palette));
        Assert.Equal([("/Cat/Purr", 2)], palette.BlockConsumables!.Select(limit => (limit.Name, limit.Count)));
        Assert.False(palette.AllowCompositeBlockEditing);
    }

    [Fact]
    public void A_merge_adds_the_unlocked_blocks_with_their_tabs_and_a_second_changes_nothing()
    {
        Store(source);
        Store(freePlay);
        var merged = PaletteJsonParser.UnlockBlocksToFreePlayPalette(source, freePlay)!;
        var palette = JsonParser.Parser.DeserializeJson<PalettePersistenceModel>(merged)!;

        Assert.Equal("flowcontrol=FlowControl sensor=Sensor sound=Sound variable=Variable compositeblock=CompositeBlock UserSounds=UserSound ModelBlock=CompositeBlockPaletteTab", Tabs(palette));
        // Near and Start come from free play itself, Purr and Plus are added. Start is not added
        // again and keeps its tab flowcontrol, and Secret stays out. The category decides the tab:
        // Math gives variable, AdvSensor gives sensor.
        Assert.EndsWith("UserSound> Composite> ^Near$>sensor ^Start$>flowcontrol ^/Cat/Purr$>compositeblock ^Plus$>variable ^SetBlockColor->", Filters(palette));
        Assert.Equal(palette.Atomic!.TabDefinitions.Count, palette.Composite!.TabDefinitions.Count);

        // The merged text is stored as the new free play palette. A second merge must give the
        // same text to the letter, or repeated unlocking would pile up entries.
        SafeFile.Write(PathUtility.ActivityPalettePath(freePlay), merged);
        Assert.Equal(merged, PaletteJsonParser.UnlockBlocksToFreePlayPalette(source, freePlay));
    }

    /// <summary>
    /// With null no file is written at all; the other rows leave one that is empty or cut off. The
    /// free play palette is stored each time, so only the source can be the cause of the null
    /// result.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{")]
    [MayLog("can't be read")]
    public void Without_a_sound_source_palette_there_is_no_merge(string? text)
    {
        Store(freePlay);
        if (text is not null)
            SafeFile.Write(PathUtility.ActivityPalettePath(source), text);

        Assert.Null(PaletteJsonParser.UnlockBlocksToFreePlayPalette(source, freePlay));
    }

    private static BlockContainerData Block(string name, string category, bool toUnlock = false) => new() { Name = name, Category = category, ExplicitInPalette = true, ToUnlock = toUnlock };

    private static void Store(ActivityData activity) =>
        SafeFile.Write(PathUtility.ActivityPalettePath(activity), JsonParser.Parser.SerializeToJson(PaletteJsonParser.ConvertActivityDataToPaletteModel(activity)));

    private static string Tabs(PalettePersistenceModel palette) => string.Join(' ', palette.Atomic!.TabDefinitions.Select(tab => $"{tab.Name}={tab.HexColor}"));

    /// <summary>
    /// The cast demands a filter list as the contents. A filter whose tab is not constant is
    /// written with nothing after "&gt;".
    /// </summary>
    private static string Filters(PalettePersistenceModel palette) =>
        string.Join(' ', ((FilterListTabRule)palette.Atomic!.Contents!).Filters.Select(filter => $"{filter.Value}>{(filter.Tab as ConstantTabRule)?.Tab}"));
}
