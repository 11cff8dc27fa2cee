namespace Programming.Persistence;

/// <summary>An open project. Each of its parts has a file of its own.</summary>
public sealed class PProject
{
    /// <summary>None while the project has none that can be read.</summary>
    public PMetaData? metaData;

    public PProject(
        PMetaData? metaData,
        IProjectFolder projectLocation,
        PProgram program,
        PPlayCanvas? playCanvas,
        List<PCompositeBlockDefinition>? compositeBlockDefinitions)
    {
        this.metaData = metaData;
        ProjectLocation = projectLocation;
        this.program = program;
        this.playCanvas = playCanvas;
        this.compositeBlockDefinitions = compositeBlockDefinitions ?? [];
    }

    /// <summary>The same project in another folder, made now. It shares everything but the metadata.</summary>
    public PProject(PProject source, IProjectFolder newProjectLocation)
        : this(
            source.metaData?.WithNewCreationAndModificationTimestamps(),
            newProjectLocation,
            source.program,
            source.playCanvas,
            source.compositeBlockDefinitions)
    {
    }

    public IProjectFolder ProjectLocation { get; }

    public PProgram program { get; }

    public PPlayCanvas? playCanvas { get; }

    public List<PCompositeBlockDefinition> compositeBlockDefinitions { get; }

    public bool HasAnyCompositeBlockDefinitions => compositeBlockDefinitions.Count > 0;

    /// <inheritdoc cref="AcceptBlockVisitor(IReadOnlyList{PBlockVisitor})"/>
    public void AcceptBlockVisitor(PBlockVisitor visitor) => AcceptBlockVisitor([visitor]);

    /// <summary>
    /// Shows them every block that can run, once each composite block. Call their <see cref="PBlockVisitor.BeforeVisitingAllBlocks"/>
    /// before and <see cref="PBlockVisitor.AfterVisitingAllBlocks"/> after it.
    /// </summary>
    public void AcceptBlockVisitor(IReadOnlyList<PBlockVisitor> visitors)
    {
        var walk = new BlockWalk(visitors, compositeBlockDefinitions);
        walk.Walk(program.mainCanvas);

        List<string>?[] runWithoutCanvas = [program.backdrops, program.calibration, program.initialization];
        foreach (var typeName in runWithoutCanvas.SelectMany(names => names ?? []).Distinct())
        {
            if (BlockModelFactory.DefinitionManager.GetBlockDefinition(typeName) is not ICompositeBlockDefinition definition
                || definition is ErroneousCompositeBlockDefinition)
                continue;

            walk.Visit(definition.Shape.CorrespondingBlockType() == BlockType.Reporter ? new PDataBlock(typeName, []) : new PInstruction(typeName, []));
            walk.Enter(definition.SerializableBlockDefinition, typeName);
        }
    }

    /// <summary>Whether a block of this type can run.</summary>
    public bool UsesOperationInstance(string operation)
    {
        var visitor = new IsOperationInUseBlockVisitor(operation);
        visitor.BeforeVisitingAllBlocks();
        AcceptBlockVisitor(visitor);
        visitor.AfterVisitingAllBlocks();
        return visitor.IsOperationInUse;
    }

    /// <summary>Whether a block of this type stands anywhere, also in composite blocks that nobody uses.</summary>
    public bool UsesOperationDefinition(string operation) => IsLocalCompositeBlocksUsingOperation(operation) || UsesOperationInstance(operation);

    /// <summary>For how many of its parameters a block of this type has values, where it has most.</summary>
    public int CountParametersInUse(string operation)
    {
        var visitor = new ParametersInUseBlockVisitor(operation);
        foreach (var canvas in compositeBlockDefinitions.Select(definition => definition.canvas).Prepend(program.mainCanvas))
            canvas.AcceptBlockVisitor(visitor, []);
        return visitor.Count;
    }

    public bool IsLocalCompositeBlocksUsingOperation(string operation)
    {
        var visitor = new IsOperationInUseBlockVisitor(operation);
        foreach (var definition in compositeBlockDefinitions)
        {
            definition.canvas.AcceptBlockVisitor(visitor, compositeBlockDefinitions);
            if (visitor.IsOperationInUse)
                return true;
        }

        return false;
    }
}
