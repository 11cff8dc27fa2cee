/*
 * Goes depth first through a canvas and shows each block to the visitors, following composite
 * blocks into their own canvases. The visitors themselves remember which canvases were entered, so
 * that memory lasts over several calls of Walk. Visit shows a single block and goes no deeper.
 * Nothing here calls BeforeVisitingAllBlocks or AfterVisitingAllBlocks; that is up to the caller.
 */
namespace Programming.Persistence;

/// <summary>Leads visitors from block to block, and into the canvas of each composite block once.</summary>
/// <param name="definitions">The project's own composite blocks.</param>
internal sealed class BlockWalk(IReadOnlyList<PBlockVisitor> visitors, IReadOnlyList<PCompositeBlockDefinition> definitions)
{
    public void Walk(PCanvas canvas)
    {
        foreach (var strip in canvas.positionedSequences)
            Walk(strip.PositionedObject);
        foreach (var expression in canvas.positionedDataBlocks)
            Walk(expression.PositionedObject);
    }

    public void Visit(PBlock block)
    {
        foreach (var visitor in visitors)
            visitor.VisitBlock(block);
    }

    /// <summary>Walks over what a composite block is made of, unless every visitor has been there.</summary>
    public void Enter(PCompositeBlockDefinition definition, string typeName)
    {
        // One visitor that hasn't been there is enough to go in, and then the others see these
        // blocks again.
        if (visitors.All(visitor => visitor.IsCompositeBlockCanvasVisited(typeName)))
            return;

        // Marked before the walk: if block A contains A, the inner Enter returns at once instead
        // of going round without end.
        foreach (var visitor in visitors)
            visitor.PrepareCompositeCanvasForVisit(typeName);
        Walk(definition.canvas);
    }

    private void Walk(PSequence sequence)
    {
        foreach (var instruction in sequence.instructions)
        {
            Visit(instruction);
            foreach (var lane in instruction.innerSequences ?? [])
                Walk(lane);
            EnterCompositeBlock(instruction.operation);
            WalkParameters(instruction);
        }
    }

    private void Walk(PDataBlock block)
    {
        Visit(block);
        EnterCompositeBlock(block.operation);
        WalkParameters(block);
    }

    private void WalkParameters(PBlock block)
    {
        foreach (var plugged in block.blockParams ?? [])
        {
            // An empty entry stands for a parameter with no block plugged in.
            if (plugged is not null)
                Walk(plugged);
        }
    }

    private void EnterCompositeBlock(string typeName)
    {
        if (FindComposite(typeName) is { } definition)
            Enter(definition, typeName);
    }

    private PCompositeBlockDefinition? FindComposite(string typeName)
    {
        // A library block that is missing or erroneous falls through to the project's definitions.
        // A name found in neither, such as a built-in one, gives null and isn't entered.
        if (ModelUtil.TypeNameIsLibraryBlock(typeName)
            && BlockModelFactory.DefinitionManager.GetLibraryBlockDefinition(typeName) is ICompositeBlockDefinition library and not ErroneousCompositeBlockDefinition)
            return library.SerializableBlockDefinition;
        return definitions.FirstOrDefault(definition => definition.typeName == typeName);
    }
}
