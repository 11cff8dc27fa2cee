using Programming.Persistence;

namespace Programming;

/// <summary>Keeps the project's own blocks and the catalogue of block types in step.</summary>
public sealed partial class ProjectLifespan
{
    private readonly DeletedBlockFolders deletedBlocks = new();

    private List<ICompositeBlockDefinition> currentCompositeBlockDefs = [];

    /// <summary>The type names of new blocks that got nothing. They go once the palette has shown that, or else with the project.</summary>
    public HashSet<string> WithdrawnBlocks { get; } = [];

    public bool HasCompositeBlock(string blockID) => Project.compositeBlockDefinitions.Exists(block => block.typeName == blockID);

    /// <summary>Adds all of them or none.</summary>
    /// <exception cref="ArgumentException">A type name is taken.</exception>
    public void AddCompositeBlocks(IReadOnlyList<PCompositeBlockDefinition> pBlockDefs)
    {
        if (pBlockDefs.Count == 0)
            return;

        var names = Project.compositeBlockDefinitions.Select(block => block.typeName).ToHashSet();
        if (pBlockDefs.FirstOrDefault(block => !names.Add(block.typeName)) is { } taken)
            throw new ArgumentException("Already has a block called " + taken.typeName);

        var definitions = pBlockDefs.Select(BlockModelFactory.CreateCompositeBlockDefinition).ToList();
        Project.compositeBlockDefinitions.AddRange(pBlockDefs);
        Offer([.. currentCompositeBlockDefs, .. definitions]);
        MarkChanged();
    }

    /// <summary>Adds a block if it isn't there, and makes all block types anew from their records.</summary>
    /// <returns>Whether it was added.</returns>
    public bool StoreCompositeBlock(PCompositeBlockDefinition record)
    {
        var isNew = !Project.compositeBlockDefinitions.Contains(record);
        if (isNew)
        {
            Project.compositeBlockDefinitions.Add(record);
            MarkChanged();
        }

        SetAvailableCompositeBlocks(Project.compositeBlockDefinitions);
        return isNew;
    }

    /// <summary>Its folder stays until the project has been saved without it.</summary>
    public void RemoveCompositeBlockDefinition(string operation)
    {
        if (Project.compositeBlockDefinitions.Find(block => block.typeName == operation) is not { } record)
            return;

        Project.compositeBlockDefinitions.Remove(record);
        Offer(currentCompositeBlockDefs.FindAll(definition => definition.TypeName != operation));
        deletedBlocks.Add(record, SaveLocation);
        MarkChanged();
    }

    /// <summary>Gives a deleted block its files back, before it joins the project again.</summary>
    public void RestoreBlockFolder(PCompositeBlockDefinition record) => deletedBlocks.Restore(record, SaveLocation);

    public void SetAvailableCompositeBlocks(IEnumerable<PCompositeBlockDefinition>? pBlockDefs) =>
        Offer([.. (pBlockDefs ?? []).Select(BlockModelFactory.CreateCompositeBlockDefinition)]);

    public void ClearProjectRelatedBlocks()
    {
        foreach (var definition in currentCompositeBlockDefs)
            definition.SerializableBlockDefinition.resourceScope?.Dispose();
        currentCompositeBlockDefs = [];
        BlockDefinitionManager.Instance.ClearNonFixedBlocks();
    }

    private void Offer(List<ICompositeBlockDefinition> definitions)
    {
        currentCompositeBlockDefs = definitions;
        BlockDefinitionManager.Instance.SetCustomBlockSet(definitions);
    }
}
