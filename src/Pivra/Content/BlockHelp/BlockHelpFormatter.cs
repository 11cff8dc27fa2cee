using System.Globalization;

namespace Halix;

/// <summary>Gives the help on a block as rich text. A block without an entry has empty texts.</summary>
public sealed class BlockHelpFormatter(IBlockHelpProvider blockHelpProvider)
{
    public const string ColorCode = "#06acee";

    private HelpObject helpObject = new();

    public void SetCulture(CultureInfo culture) => helpObject = blockHelpProvider.GetBlockHelp(culture);

    public string GetHeadline(string id) => Format(Find(id)?.Name);

    public string GetDescription(string id) => Format(Find(id)?.Description);

    private static string Format(string? text) => text?.Replace("<strong>", $"<color={ColorCode}>").Replace("</strong>", "</color>") ?? "";

    private Blocks? Find(string id) => Array.Find(helpObject.AllBlocks.blocks, block => block.ID == id);
}
