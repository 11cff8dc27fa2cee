/*
 * Turns a palette file's model and the catalogue of blocks into a PaletteDefinition. Build first
 * fills the model's gaps in place from the default palette, then makes the atomic and the
 * composite tabs in the same way: filter the blocks by level, let the file's rule deal them to
 * tabs, and wrap each tab's share. The limits on block counts end up in one dictionary for both
 * halves.
 */
using Kivo.Logger;
using Modules.Common.Features;
using Programming.Palette;

namespace Programming;

/// <summary>Makes tabs of a palette file and the catalogue of blocks.</summary>
internal sealed class PaletteBuilder(PaletteLevel level, PaletteHandler handler)
{
    private const string LevelTag = "Level_";

    private const string OldCountsWarning =
        "Warning: This palette json filter uses the old block count.\n"
        + "Please see programmers guide on how to migrate to the new format.\n"
        + "The ZIB will try to use the old format for now, but this feature will soon become obsolete.";

    private static readonly ILog Logger = LogManager.GetLogger<PaletteStateController>();

    /// <param name="palette">What it leaves out is written into it from the default palette.</param>
    public PaletteDefinition Build(PalettePersistenceModel palette, PalettePersistenceModel defaultPalette)
    {
        var defaultAtomic = defaultPalette.Atomic ?? throw new InvalidDataException("The default palette has no \"Atomic\".");
        // Falls back twice, to the default's composite half and then to its atomic one, so a
        // default file with only "Atomic" still fills both.
        palette.Composite ??= defaultPalette.Composite ?? defaultAtomic;
        palette.Atomic ??= defaultAtomic;
        palette.BlockConsumables ??= [];
        if (palette.BlockCounts is { } oldCounts)
            TakeOver(oldCounts, palette.BlockConsumables);

        var (atomic, composite) = (CreateTabDefinitions(palette.Atomic), CreateTabDefinitions(palette.Composite));
        PreloadEnums([.. atomic, .. composite]);
        return new PaletteDefinition(atomic, composite, palette.BlockConsumables.ToDictionary(limit => limit.Name!, limit => limit.Count));
    }

    /// <summary>
    /// A name that the consumables already hold keeps its count there: with A at 5 in the list, an
    /// old count of 3 for A is dropped. As the list belongs to the model, building the same model
    /// again adds nothing twice.
    /// </summary>
    private static void TakeOver(Dictionary<string, int> oldCounts, List<BlockConsumable> consumables)
    {
        ZIBInterface.Instance?.SendMessageToClient(MessageType.Warning, OldCountsWarning);
        var known = consumables.Select(limit => limit.Name).ToHashSet();
        consumables.AddRange(oldCounts.Where(old => !known.Contains(old.Key)).Select(old => new BlockConsumable { Name = old.Key, Count = old.Value }));
    }

    /// <summary>Notes are lost with the next undo while their feature is off.</summary>
    private static bool IsKept(IBlockDefinition block) => block is not ICommentBlockDefinition || FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.CommentBlocks);

    private static void PreloadEnums(List<PaletteTabDefinition> tabs)
    {
        var composites = tabs.SelectMany(tab => tab.BlocksInTab).OfType<ICompositeBlockDefinition>();
        foreach (var parameter in composites.SelectMany(block => block.SerializableBlockDefinition.parameters ?? []))
            parameter.configuredFlavour?.PreloadEnum();
    }

    private List<PaletteTabDefinition> CreateTabDefinitions(PaletteContent content)
    {
        // Each declared tab gets its list before the rule runs. Two tabs of one name throw here,
        // and a rule that deals a kept block to an undeclared tab throws at the lookup below.
        var blocksByTab = content.TabDefinitions.ToDictionary(tab => tab.Name!, _ => new List<IBlockDefinition>());
        PaletteUtil.RunRules(content.Contents, BlocksOfLevel(), (block, tab) =>
        {
            if (tab is not null && block.BlockDefinition is { } definition and not ErroneousCompositeBlockDefinition && IsKept(definition))
                blocksByTab[tab].Add(definition);
        });

        return
        [
            .. content.TabDefinitions
                .Select(tab => new PaletteTabDefinition(tab, blocksByTab[tab.Name!], handler.SkipPostFilterSorting))
                .Where(tab => !(handler.EmptyTabsHidden && tab.IsEmpty)),
        ];
    }

    private List<IBlockDefinitionMetadataView> BlocksOfLevel()
    {
        var blocks = BlockDefinitionManager.Instance.BlockDefinitionMetadataViews;
        if (level == PaletteLevel.LevelNotSet)
        {
            Logger.Debug("Palette level not set, no blocks filtered");
            return blocks;
        }

        var name = level.ToString();
        // Takes out a block only if it has some level tag but not this level's. Blocks without a
        // level tag therefore stay at every level.
        var removed = blocks.RemoveAll(block => !block.Tags.Contains(name) && block.Tags.Any(tag => tag.Contains(LevelTag, StringComparison.Ordinal)));
        Logger.Debug($"Palette level set to: \"{name}\" removed: {removed} blocks");
        return blocks;
    }
}
