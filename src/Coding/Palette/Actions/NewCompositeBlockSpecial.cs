namespace Programming;

/// <summary>Makes an empty block, and opens the drop zone for it.</summary>
internal sealed class NewCompositeBlockSpecial : NewBlockSpecialAction
{
    public override void OnClick(BlockPaletteView blockPaletteView)
    {
        if (EditedBlock.IsPaletteBlockHighlighted)
            return;

        base.OnClick(blockPaletteView);
        var record = CanvasUtility.CreateCompositeBlockDefinition(
            BlockType.Instruction, Category.Composite, addInitialBlock: false, shape: null, outputType: null, outputFlavour: null);
        if (Introduce(record) is { } entry)
            OpenDropZone(entry, (saved, forced) => Conclude(entry, saved, forced));
        InteractionLifespan.SetInteraction(null);
    }
}
