/*
 * Joins a tab's settings from the palette file with the blocks dealt to it. The blocks are ordered
 * once, on construction, and those of equal rank keep the order in which they were dealt.
 * Emptiness and membership are worked out on each call, so they follow later changes to the list.
 */
using Programming.Palette;

namespace Programming;

/// <summary>A tab with the blocks that were dealt to it.</summary>
public sealed class PaletteTabDefinition(TabDefinition tab, IEnumerable<IBlockDefinition> blocks, bool skipSortByOrder)
{
    /// <summary>What stands for the button where block types are asked for.</summary>
    public const string NewCompositeBlockName = "NewModelBlock";

    /// <inheritdoc cref="NewCompositeBlockName"/>
    public const string NewSoundBlockName = "NewSoundBlock";

    internal const string ColorSetPrefix = "Final_";

    public string Name { get; } = tab.Name!;

    public string? TabColorSetName { get; } = tab.HexColor;

    public bool ShowNewCompositeBlockButton { get; } = tab.ShowNewCompositeBlockButton;

    public bool ShowNewSoundBlockButton { get; } = tab.ShowNewSoundBlockButton;

    /// <summary>From left to right.</summary>
    public List<IBlockDefinition> BlocksInTab { get; } = [.. skipSortByOrder ? blocks : blocks.OrderBy(PaletteUtil.RankOf)];

    /// <summary>
    /// A creation button alone keeps a tab from being empty, so it isn't hidden with the empty
    /// ones.
    /// </summary>
    public bool IsEmpty => BlocksInTab.Count == 0 && !ShowNewCompositeBlockButton && !ShowNewSoundBlockButton;

    /// <summary>
    /// The file's colour serves as part of a set's name: "Blue" looks up "Final_Blue".
    /// </summary>
    public BlockCategoryColorLibrary.ColorSet ColorSet => BlockCategoryColorLibrary.Instance.GetColorSetFromNameOrDefault(ColorSetPrefix + TabColorSetName);

    public bool ContainsBlock(string typeName, bool includeNewBlocks) => typeName switch
    {
        NewSoundBlockName when includeNewBlocks => ShowNewSoundBlockButton,
        NewCompositeBlockName when includeNewBlocks => ShowNewCompositeBlockButton,
        _ => BlocksInTab.Exists(block => block.TypeName == typeName),
    };
}
