/*
 * Stands between the editor's presenter and the rest of the program, passing its requests on to
 * the canvas handler, the icon library, the back button, the transition and the current
 * interaction. It keeps no state of the edited block; the presenter holds that. The library's
 * state changes flow the other way, through PassOn, from construction until Dispose.
 */
namespace Programming;

internal sealed class CompositeBlockEditorModel : ICompositeBlockEditorModel
{
    private readonly BigLibView bigLibView;
    private readonly IGlobalBackButtonPresenter globalBackButtonPresenter;
    private readonly CompositeBlockTransistionHandler compositeBlockTransitionHandler;
    private readonly Func<IBigLib> iconBigLib;
    private readonly ICanvasHandler canvasHandler;
    private readonly BlockCategoryColorLibrary blockCategoryColorLibrary;

    /// <param name="iconBigLib">Asked when an icon is to be chosen, so that nothing is read for it at the start.</param>
    public CompositeBlockEditorModel(
        BigLibView bigLibView,
        IGlobalBackButtonPresenter globalBackButtonPresenter,
        CompositeBlockTransistionHandler compositeBlockTransitionHandler,
        Func<IBigLib> iconBigLib,
        ICanvasHandler canvasHandler,
        BlockCategoryColorLibrary blockCategoryColorLibrary)
    {
        this.bigLibView = bigLibView;
        this.globalBackButtonPresenter = globalBackButtonPresenter;
        this.compositeBlockTransitionHandler = compositeBlockTransitionHandler;
        this.iconBigLib = iconBigLib;
        this.canvasHandler = canvasHandler;
        this.blockCategoryColorLibrary = blockCategoryColorLibrary;
        bigLibView.OnBigLibraryChangedState += PassOn;
    }

    public event Action<BigLibraryState>? OnBigLibraryStateChanged;

    /// <summary>
    /// No selection is passed on as an empty string. The callback receives just the chosen item's
    /// identifier, which the presenter stores as the icon path.
    /// </summary>
    public void OpenBigLibrary(string? selection, Action<string> onSelectionConfirmed) =>
        bigLibView.Show(iconBigLib(), null, item => onSelectionConfirmed(item.ItemID), null, selection ?? "");

    public void UpdateCompositeIcon(string selection) => canvasHandler.UpdateCurrentCompositeIcon(selection);

    /// <summary>
    /// Expects the presenter to have written its change into the definition already, since the save
    /// takes no argument.
    /// </summary>
    public void SaveCompositeBlock()
    {
        canvasHandler.SaveAndUpdateEditedBlock();
        canvasHandler.CompositeBlockDefinitionsChanged = true;
    }

    /// <summary>
    /// Only starts the way out: the canvas closes once the thumbnail has been made, and the
    /// presenter learns of it through the canvas change.
    /// </summary>
    public void CloseCompositeBlock() => compositeBlockTransitionHandler.Minimize();

    /// <summary>
    /// The returned action stands for the entry; keep it, as the presenter hands it back to
    /// RemoveBackButtonAction.
    /// </summary>
    public Action AddBackButtonAction(Action action) => globalBackButtonPresenter.PushAction(action);

    public void RemoveBackButtonAction(Action action) => globalBackButtonPresenter.RemoveCancelAction(action);

    public bool IsAdornerOpen() => InteractionLifespan.CurrentInteraction is CompositeBlockSettingsAdornerInteractionLifespan;

    public void OpenAdorner(OpenAdornerOptions openAdornerOptions) =>
        InteractionLifespan.SetInteraction(new CompositeBlockSettingsAdornerInteractionLifespan(openAdornerOptions));

    /// <summary>
    /// Clears whichever interaction is current, so ask IsAdornerOpen first.
    /// </summary>
    public void CloseAdorner() => InteractionLifespan.SetInteraction(null);

    public bool IsLifespanInterruptible() => InteractionLifespan.CurrentInteractionIsInterruptable;

    /// <summary>
    /// The kind may change only while nothing depends on it: a block with a shape, with one inner
    /// sequence or more, or in use somewhere keeps its kind. The search for uses comes last and is
    /// skipped if the definition already rules the change out.
    /// </summary>
    public bool CanChangeBlockType(ICompositeBlockDefinition compositeBlockDefinition) =>
        compositeBlockDefinition.SerializableBlockDefinition is { shape: null, numberOfInnerSequences: 0 } && !canvasHandler.IsBlockInUse(compositeBlockDefinition.TypeName);

    public Sprite? GetCompositeSprite(ICompositeBlockDefinition compositeBlockDefinition) => CompositeBlockIcons.GetCompositeSprite(compositeBlockDefinition);

    public BlockCategoryColorLibrary.ColorSet GetColorSet(string name) => blockCategoryColorLibrary.GetColorSetFromNameOrDefault(name);

    public void Dispose()
    {
        // The library view is not owned here, and its event would otherwise keep this model
        // reachable and called.
        bigLibView.OnBigLibraryChangedState -= PassOn;
        OnBigLibraryStateChanged = null;
    }

    private void PassOn(BigLibraryState state) => OnBigLibraryStateChanged?.Invoke(state);
}
