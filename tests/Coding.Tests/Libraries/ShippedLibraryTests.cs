/*
 * Goes through the content delivered with the app by way of its shared libraries: icons, symbols,
 * blocks, enumerations and backgrounds. The constructor starts recording the log, each test loads
 * one kind of content, and Dispose then fails the test if a warning or worse was recorded. Missing
 * content is thus noticed even where a loader answers with a replacement.
 */
using Coding.Tests.Framework.Logging;
using Coding.Tests.Model;
using Kivo.Logger;
using Programming;

namespace Coding.Tests.Libraries;

/// <summary>What ships with the app is complete: whatever is missing would leave a warning.</summary>
public sealed class ShippedLibraryTests : ProgramTest
{
    private readonly RecordingAppender log = new();

    public ShippedLibraryTests() => LogManager.AddAppender(log);

    /// <summary>
    /// xUnit makes and disposes an instance for each test case, so the log holds that case only. It
    /// is checked before the base class cleans up, which keeps later messages out.
    /// </summary>
    public override void Dispose()
    {
        Assert.Empty(log.Records.Where(record => record.Level >= LogLevel.WARN).Select(record => record.Text));
        base.Dispose();
    }

    [Fact]
    public void Every_icon_loads()
    {
        // The scope holds the icons loaded below and releases them together when the test ends.
        using var scope = new ResourceScope();
        foreach (var category in IconLibrary.Instance.IconBigLibrary().Categories)
        {
            Assert.NotEmpty(category.Items);
            Assert.All(category.Items, item => Assert.NotNull(IconLibrary.Instance.Load(item.ItemID, scope)));
            Assert.NotNull(Loaded(category));
        }
    }

    [Fact]
    public void Every_symbol_has_its_number()
    {
        var library = VariableIconLibrary.Instance!.BigLibrary;
        var unknown = SpriteRepo.Instance!.UnknownSprite;
        // If this sprite were null, the NotSame checks below would pass without proving anything.
        Assert.NotNull(unknown);
        foreach (var item in library.Categories.SelectMany(category => category.Items))
        {
            // An item's id is its number written as text, so the two must agree.
            Assert.Equal(item.ItemID, library.ValueForItem(item).ToString());
            Assert.NotSame(unknown, item.LoadIcon().Result);
        }

        // An index without a symbol gives the unknown sprite and must not log a warning, or
        // Dispose would fail.
        Assert.Same(unknown, VariableIconLibrary.Instance.GetIconForIndex(-1));
    }

    [Fact]
    public void Every_library_block_can_be_used()
    {
        var blocks = BlockLibrary.LoadBlockList();
        Assert.Contains("/Lights/Blink", blocks.Select(block => block.TypeName));
        Assert.All(blocks, block => Assert.NotSame(SpriteRepo.Instance!.UnknownSprite, block.BlockDefinition.CanvasIcon));
    }

    [Fact]
    public void Every_enumeration_has_its_pictures()
    {
        var moods = EnumLibrary.Instance.GetEnum("/Moods")!;

        Assert.Equal((1, 3), (moods.MinValue, moods.MaxValue));
        Assert.Equal(["1", "2", "3"], moods.CreateSmallLibModel(new CustomEnumValueFlavour("/Moods")).SmallLibItems.Select(item => item.Name));
        Assert.NotSame(SpriteRepo.Instance!.UnknownSprite, moods.GetLandscapeIcon(2));
    }

    [Fact]
    public void Every_block_has_a_background()
    {
        var sprites = SpriteRepo.Instance!;
        foreach (var definition in BlockDefinitionManager.Instance.BlockDefinitionMetadataViews.Select(view => view.BlockDefinition!))
        {
            var set = sprites.GetBlockBackgroundSpriteSet<BackgroundSpriteSet>(definition);
            // Checks both directions: a comment block must have no background set, and any other
            // block must have one.
            Assert.Equal(definition is ICommentBlockDefinition, set is null);
        }
    }

    private static object? Loaded(IBigLibIconLoader loader)
    {
        using var operation = loader.LoadIcon();
        // Loading finishes outside this loop; Yield only gives other threads a turn, so the loop
        // lasts as long as the loading does.
        while (!operation.IsDone)
            Thread.Yield();
        return operation.Result;
    }
}
