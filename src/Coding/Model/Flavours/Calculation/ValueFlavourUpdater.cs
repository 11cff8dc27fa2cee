/*
 * Notes which inputs and outputs may have a new flavour, and has the calculator work them out
 * together when UpdateFlavours is called. Marking only adds to two sets, so a parameter's
 * ValueFlavour stays as it was until then, and marking twice has no further effect. SettleUnseen
 * stands apart from this and works without any marks.
 */
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;

namespace Programming;

/// <summary>Keeps the flavours of all parameters of a world up to date.</summary>
public sealed class ValueFlavourUpdater(ISnapBlockWorld world)
{
    private readonly ValueFlavourCalculator.CalculatorInstance flavourCalculator = new();
    private readonly HashSet<IParameter> dirtyInputs = [];
    private readonly HashSet<IBlock> dirtyOutputs = [];

    /// <summary>For strips that run without being shown: their values are the same as when somebody looks at them.</summary>
    public static void SettleUnseen(IEnumerable<IBlock?> heads)
    {
        // Null heads are skipped, and so is whatever is connected but isn't an IBlock.
        var blocks = heads.OfType<IBlock>().SelectMany(head => BlockSetCalculator.ConnectedBlockSetFromBlock(head)).Select(item => item.Block).OfType<IBlock>();
        // A set, because two heads may lead to the same blocks.
        var parameters = blocks.SelectMany(block => block.Parameters).ToHashSet();
        // A calculator of its own keeps this apart from the dirty sets of any updater.
        foreach (var (parameter, flavour) in new ValueFlavourCalculator.CalculatorInstance().Recalculate(parameters, new HashSet<IBlock>()))
            parameter.ValueFlavour = flavour;
    }

    public void MarkInputAsDirty(IParameter parameter) => dirtyInputs.Add(parameter);

    public void MarkOutputAsDirty(IBlock block) => dirtyOutputs.Add(block);

    public void MarkEntireBlockAsDirty(IBlock block)
    {
        // Only a data block has an output whose flavour can change; other blocks just get their
        // parameters marked.
        if (block is IDataBlock)
            MarkOutputAsDirty(block);
        foreach (var parameter in block.Parameters)
            MarkInputAsDirty(parameter);
    }

    public void MarkAllAsDirty()
    {
        foreach (var block in world.GetAllSnapBlocks().OfType<IBlock>())
            MarkEntireBlockAsDirty(block);
    }

    public ValueFlavour CalculateValueFlavour(IParameter parameter) => flavourCalculator.CalculateValueFlavour(parameter);

    public ValueFlavour CalculateOutputValueFlavour(IBlock block) => flavourCalculator.CalculateOutputValueFlavour(block);

    public void UpdateFlavours()
    {
        foreach (var (parameter, flavour) in flavourCalculator.Recalculate(dirtyInputs, dirtyOutputs))
            parameter.ValueFlavour = flavour;
    }
}
