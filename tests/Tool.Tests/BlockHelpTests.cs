using System.Globalization;
using Halix;
using Pivra.Localization;
using Programming;
using Tool.Catalogue;

namespace Tool.Tests;

public class BlockHelpTests
{
    public static TheoryData<string> Cultures => [.. LocalizationUtilities.GetSupportedLanguages()];

    [Theory]
    [MemberData(nameof(Cultures))]
    public void EveryBlockThatAPaletteCanShowHasItsHelp(string culture)
    {
        using var content = new PackedContent();
        TestWorld.Watch(content.World);
        string[] ids = [.. BlockDefinitionManager.Instance.BlockDefinitionMetadataViews.Select(block => block.TypeName), "_Button/NewModelBlock", "_Button/NewSoundBlock"];
        var help = new StreamingAssetsBlockHelpProvider().LoadHelpObject(new CultureInfo(culture)).AllBlocks;

        Assert.Equal(culture, help.language);
        Assert.Empty(ids.Except(help.blocks.Where(block => block.Name.Length > 0 && block.Description.Length > 0).Select(block => block.ID)));
        Assert.Distinct(help.blocks.Select(block => block.ID));
        Assert.All(help.blocks, block => Assert.Matches("^([^<>]|<strong>[^<>]+</strong>)+$", block.Description));
    }
}
