/*
 * Keeps the editor bar in step with the open composite block and writes the child's choices into
 * its definition. LifespanChanged sets the current definition, on which all else depends: with one
 * the bar shows and a back button entry is held, without one both go. Clicks in the view lead to
 * the icon library or the adorner, whose callbacks change the record, have the model store it and
 * then refresh the preview. Those callbacks can come late or repeat a value, so they check the
 * record first.
 */
using System.Globalization;
using Modules.Common.Mvp;
using Programming.Persistence;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

/// <summary>Shows the editor bar and holds an entry of the back button, as long as a composite block's canvas is open.</summary>
internal sealed class CompositeBlockEditorPresenter : Presenter<ICompositeBlockEditorView, ICompositeBlockEditorModel>, ICompositeBlockEditorPresenter
{
    /// <summary>None on the main canvas, and without a project.</summary>
    private ICompositeBlockDefinition? compositeBlockDefinition;

    /// <summary>
    /// Set while an entry of the back button is held, and null once that entry has been used or
    /// withdrawn.
    /// </summary>
    private Action? backButtonCancelAction;
    private bool isBlockTypeEditingActive = true;

    public CompositeBlockEditorPresenter(IViewFactory<ICompositeBlockEditorView> factory, ICompositeBlockEditorModel model)
        : base(factory, model) => model.OnBigLibraryStateChanged += OnBigLibraryChangedState;

    private PCompositeBlockDefinition? Record => compositeBlockDefinition?.SerializableBlockDefinition;

    /// <summary>The new view stays hidden until the next canvas opens.</summary>
    public override void SetViewFactory(IViewFactory<ICompositeBlockEditorView> factory)
    {
        // The base call comes first, because the handlers below must be attached to the new view.
        base.SetViewFactory(factory);
        View.BlockTypeAndColorSelectionButtonClicked += ViewOnBlockTypeAndColorSelectionButtonClicked;
        View.IconSelectionButtonClicked += ViewOnIconSelectionButtonClicked;
    }

    /// <summary>
    /// Read when the adorner opens; one that is already open keeps its options.
    /// </summary>
    public void SetBlockTypeEditingActive(bool isActive) => isBlockTypeEditingActive = isActive;

    /// <summary>
    /// The first argument is the canvas being left and the second the one that opens, whatever
    /// their names suggest. Going from the main canvas to a composite shows the bar; going back
    /// finds no definition and hides it. If no canvas was left, the bar stays hidden too.
    /// </summary>
    public void LifespanChanged(ICanvasContext? active, ICanvasContext? change)
    {
        if (active == change)
            return;

        compositeBlockDefinition = active is null ? null : change?.BlockDefinition;
        if (compositeBlockDefinition is null)
        {
            View.Hide(null);
            backButtonCancelAction?.Invoke();
            backButtonCancelAction = null;
            return;
        }

        // Going from one composite straight into another would otherwise leave two entries.
        if (backButtonCancelAction is not null)
            Model.RemoveBackButtonAction(backButtonCancelAction);
        backButtonCancelAction = Model.AddBackButtonAction(GoBack);
        ShowView();
    }

    private void GoBack()
    {
        // Pressing back has used the entry up. Were it kept, LifespanChanged would invoke it again
        // when the canvas closes.
        backButtonCancelAction = null;
        Model.CloseCompositeBlock();
    }

    private void ShowView()
    {
        View.Show(null);
        UpdatePreview();
    }

    /// <summary>The kind comes first: it makes the preview that the others dress.</summary>
    private void UpdatePreview()
    {
        View.OnBlockTypeChanged(Record!.blockType);
        UpdateIcon();
        UpdateColor();
    }

    private void UpdateIcon() => View.OnIconChanged(Model.GetCompositeSprite(compositeBlockDefinition!));

    /// <summary>
    /// A colour name such as "Red" is looked up as "Final_Red", with a default set if there is
    /// none.
    /// </summary>
    private void UpdateColor() => View.OnColorSetChanged(Model.GetColorSet("Final_" + Record!.colorName));

    private void OnBigLibraryChangedState(BigLibraryState obj)
    {
        if (compositeBlockDefinition is null)
            return;

        // The bar makes way while the library is open. Other defined states change nothing, and an
        // undefined value throws.
        if (obj == BigLibraryState.Opening)
            View.Hide(null);
        else if (obj == BigLibraryState.Closed)
            ShowView();
        else if (!Enum.IsDefined(obj))
            throw new ArgumentOutOfRangeException(nameof(obj), obj, "The library has no such state.");
    }

    private void ViewOnIconSelectionButtonClicked()
    {
        if (Record is not { } record)
            return;

        Model.OpenBigLibrary(record.iconFilePath, selection =>
        {
            // The choice comes later, when another composite or none may be open; it must not land
            // in the wrong block.
            if (Record != record)
                return;

            record.iconFilePath = selection;
            Model.UpdateCompositeIcon(selection);
            UpdateIcon();
        });
    }

    private void ViewOnBlockTypeAndColorSelectionButtonClicked()
    {
        if (compositeBlockDefinition is null || !Model.IsLifespanInterruptible())
            return;

        // A second click on the button closes the adorner again.
        if (Model.IsAdornerOpen())
        {
            Model.CloseAdorner();
            return;
        }

        Model.OpenAdorner(new OpenAdornerOptions(compositeBlockDefinition)
        {
            IsModelBlockTypeChangeEnabled = isBlockTypeEditingActive && Model.CanChangeBlockType(compositeBlockDefinition),
            AdornerWorldAnchor = View.GetCustomizeButtonAdornerWorldAnchor(),
            OnColorChanged = OnColorUpdated,
            OnBlockTypeChanged = OnBlockTypeUpdated,
        });
    }

    private void OnColorUpdated(object? value)
    {
        // Nothing is saved without a composite, for a null value or for the colour it already has.
        if (Record is not { } record || value?.ToString() is not { } colorName || colorName == record.colorName)
            return;

        record.colorName = colorName;
        Model.SaveCompositeBlock();
        UpdateColor();
    }

    /// <summary>The pickers also tell what they show when they close, which must not take a reporter's own output type.</summary>
    private void OnBlockTypeUpdated(object? value)
    {
        // A null value converts to 0 and is then treated as the kind with that number.
        var blockType = (BlockType)Convert.ToInt32(value, CultureInfo.InvariantCulture);
        if (Record is not { } record || blockType == record.blockType)
            return;

        record.blockType = blockType;
        // A reporter needs an output type and starts with Num; other kinds have none.
        record.outputType = blockType == BlockType.Reporter ? PDataType.Num : null;
        Model.SaveCompositeBlock();
        // A new kind brings a new preview, so icon and colour have to be applied again as well.
        UpdatePreview();
    }
}
