using Modules.Common.Features;
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>The project's own blocks.</summary>
public sealed partial class CanvasHandler
{
    public event Action<string>? OnCompositeBlockDefinitionDeleted;

    public bool CompositeBlockDefinitionsChanged
    {
        get;
        set
        {
            field = value;
            if (value)
                CurrentProject?.MarkChanged();
        }
    }

    public string? EditedBlockId => CurrentProject?.CurrentCanvasModus?.EditedBlockID;

    public bool HasCompositeBlock(string typeName) => OpenProject.HasCompositeBlock(typeName);

    public bool IsBlockInUse(string typeName) =>
        OpenProject.CurrentCanvasModus?.UsesOperationInstance(typeName) == true || OpenProject.Project.UsesOperationDefinition(typeName);

    public void AddCompositeBlocks(IReadOnlyList<PCompositeBlockDefinition> pBlockDefs)
    {
        OpenProject.AddCompositeBlocks(pBlockDefs);
        CompositeBlockDefinitionsChanged = true;
    }

    public void LoadCompositeBlock(ICompositeBlockDefinition block)
    {
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
            return;

        var (project, record) = (OpenProject.Project, block.SerializableBlockDefinition);
        if (!ModelUtil.TypeNameIsLibraryBlock(block.TypeName) && !project.compositeBlockDefinitions.Contains(record))
        {
            block = BlockModelFactory.CreateCompositeBlockDefinition(CanvasUtility.CreateCompositeBlockDefinition(
                record.blockType, record.category, addInitialBlock: false, record.shape, record.outputType, record.outputFlavour));
        }

        OpenProject.SetCanvasModus(new CanvasLifespan(block, project.UsesOperationDefinition(block.TypeName)));
    }

    public void CloseCompositeBlockView()
    {
        if (InteractionLifespan.CurrentInteractionIsInterruptable || InteractionLifespan.CurrentInteraction is BigLibLifespan)
            OpenProject.GoToMainCanvas();
    }

    public void SaveAndUpdateEditedBlock()
    {
        var record = OpenProject.CurrentCanvasModus?.BlockDefinition?.SerializableBlockDefinition
            ?? throw new InvalidOperationException($"No composite block is being edited: call {nameof(LoadCompositeBlock)} first.");
        var parameterCount = record.parameters?.Count ?? 0;
        OpenProject.SaveCanvas();
        UpdateCompositeBlockDefinition(record);

        // Another kind or colour leaves no step to undo.
        OpenProject.MarkChanged();
        CompositeBlockDefinitionsChanged |= record.parameters!.Count != parameterCount;
        paletteManager.UpdateConditionalBlocks(OpenProject.CurrentCanvasModus);
    }

    public void UpdateCompositeBlockDefinition(PCompositeBlockDefinition? compositeBlockDef)
    {
        if (compositeBlockDef is not { typeName: { } typeName })
            return;

        if (ModelUtil.TypeNameIsLibraryBlock(typeName) && FeatureManager.Instance.ActiveMode != FeatureManager.Mode.Release)
            LibraryBlockDefinition.Named(typeName).SaveToDirectory(compositeBlockDef);
        else if (OpenProject.StoreCompositeBlock(compositeBlockDef))
            CompositeBlockDefinitionsChanged = true;
    }

    public void UpdateCurrentCompositeIcon(string iconPath)
    {
        OpenProject.CurrentCanvasModus?.CurrentCompositeIconName = iconPath;
        CompositeBlockDefinitionsChanged = true;
        SaveProject(forceSave: false, generateThumbnail: false, onDoneSaving: null);
    }

    public void UpdateIconOnVisibleBlocksOfType(IBlockDefinition blockDef)
    {
        if (blockDef.CanvasIcon is not { } icon)
            return;

        foreach (var block in SnapSystemFacade.RealSnapBlockWorld.GetAllSnapBlocks().OfType<IBlock>().Where(block => block.Definition.TypeName == blockDef.TypeName))
            block.View?.ContentView?.SetIconSprite(icon, isEngineResource: false);
    }

    public void DeleteCompositeBlockDefinition(string operation)
    {
        if (CurrentProject is not { } project)
            return;

        project.SaveCanvas();
        if (project.Project.compositeBlockDefinitions.Find(block => block.typeName == operation) is not { } record)
            return;

        record.resourceScope?.Dispose();
        project.RemoveCompositeBlockDefinition(operation);
        paletteManager.RemoveBlock(operation);
        CompositeBlockDefinitionsChanged = true;
        OnCompositeBlockDefinitionDeleted?.Invoke(operation);
    }
}
