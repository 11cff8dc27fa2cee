/*
 * Turns a SmallLibModel into a grid of toggle buttons and writes the value of the one tapped.
 * SetSmallLibModel has to come before the sizes are read or the editor is shown, as it sets the
 * model, the buttons and the columns. OnAdornerBecomingVisible marks the button whose item
 * StandsFor the value, and OnSmallLibItemPressed commits what ValueOf gives. Subclasses replace
 * these two tests for other kinds of value.
 */
using System.Numerics;
using Modules.Common.Features;
using Programming.Block.View;

namespace Programming;

/// <summary>Offers a few values as a grid of buttons. A tap commits at once.</summary>
public class SmallLibAdorner : BaseAdorner
{
    /// <summary>In points.</summary>
    public const float ToggleSize = 33.5f;

    protected static readonly Vector2 AdornerBaseSize = new(19, 30.1f);

    private SmallLibModel smallLibModel = null!;
    private List<SmallLibItemView> smallLibViews = [];
    /// <summary>
    /// The item tapped last, kept so that its preview can be interrupted by the next tap or when
    /// the editor is destroyed.
    /// </summary>
    private SmallLibItem? unconfirmedSelection;

    [Authored]
    public ToggleGroup ToggleGroup { get; set; } = null!;

    [Authored]
    public Template ButtonTemplate { get; set; } = null!;

    /// <summary>Arranges the buttons, which are its children.</summary>
    [Authored]
    public GridLayout ButtonGrid { get; set; } = null!;

    public IReadOnlyList<SmallLibItemView> SmallLibViews => smallLibViews;

    public override Vector2 AdornerPreferredNonRetinaSize => AdornerBaseSize + GridSize(smallLibViews.Count);

    /// <summary>
    /// Counts the model's items, so development items count here even when they have no button.
    /// </summary>
    public override Vector2 AdornerPreferredNonRetinaSizeWithoutBase => GridSize(smallLibModel.SmallLibItems.Count);

    public void SetSmallLibModel(SmallLibModel model, string blockId)
    {
        SetBlockId(blockId);
        // CreateLibItem reads the model, so it is set before the buttons are made.
        smallLibModel = model;
        smallLibViews.ForEach(view => World.Destroy(view.Object));

        var showsAll = FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.EnableDevelopmentEnumOptions);
        smallLibViews = [.. model.SmallLibItems.Where(item => showsAll || !item.DevelopmentOnly).Select(CreateLibItem)];
        // Without a set number the grid is about square: 7 buttons give a root of 2.65 and so 3
        // columns. At least one column is kept, as GridSize divides by it.
        ButtonGrid.Columns = model.NumberOfColumns > 0 ? model.NumberOfColumns : Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(smallLibViews.Count)));
    }

    public override void Initialize(AdornerContainerView container)
    {
        base.Initialize(container);
        // AdornerContainerViewWithHeader then hides its header and stretches the editor area.
        UseHeader = false;
        EnableInputListener();
    }

    public override void OnAdornerBecomingVisible(object? initialValue)
    {
        base.OnAdornerBecomingVisible(initialValue);
        foreach (var view in smallLibViews)
            view.SetState(StandsFor(view.SmallLibItem, initialValue));
    }

    public override void SendAdornerInfo(string blockId) =>
        ReportOpened(new AdornerInfo(blockId, smallLibModel.Name, smallLibViews.ConvertAll(view => view.GetScreenSpaceRect())));

    public override bool OnSmallLibLockRequest(IAdornerInfo adornerInfoToLock, IReadOnlyDictionary<int, Action?>? allowedItems)
    {
        if (!base.OnSmallLibLockRequest(adornerInfoToLock, allowedItems))
            return false;
        // No list leaves the buttons as they are, while the number pad unlocks its own.
        if (allowedItems is null)
            return true;

        // An index is a place among the buttons made, the same as in SendAdornerInfo and
        // RunHostAction.
        foreach (var (index, view) in smallLibViews.Index())
            view.SetInteractable(allowedItems.ContainsKey(index), changeColor: false);
        return true;
    }

    protected virtual void EnableInputListener() => SmallLibAdornerInputListener.Connect(this, KeyboardInputListener);

    protected virtual SmallLibItemView CreateLibItem(SmallLibItem item)
    {
        var view = World.Instantiate(ButtonTemplate, ButtonGrid.Transform).GetComponent<SmallLibItemView>()!;
        view.Initialize(item, ToggleGroup, () => OnSmallLibItemPressed(item), smallLibModel.SmallLibType, GetColor);
        return view;
    }

    protected virtual Color GetColor(SmallLibItem item) => ParameterLookProvider.GetColorFromFlavor(smallLibModel.ValueFlavour, item.FlavourDependentValueIndex);

    /// <summary>What a tap on the item commits.</summary>
    protected virtual object ValueOf(SmallLibItem item) => bool.TryParse(item.StringValue, out var truth) ? truth : item.FlavourDependentValueIndex;

    /// <summary>
    /// Truth values are compared as text without regard to case. For numbers, null counts as 0 and
    /// 2.4 picks index 2.
    /// </summary>
    protected virtual bool StandsFor(SmallLibItem item, object? value) => smallLibModel.ParameterValueType == ParameterValueType.Boolean
        ? string.Equals(item.StringValue, value?.ToString(), StringComparison.OrdinalIgnoreCase)
        : item.FlavourDependentValueIndex == Rounding.HalfToEven(Convert.ToDouble(value));

    protected virtual void OnSmallLibItemPressed(SmallLibItem item)
    {
        RunHostAction(smallLibViews.FindIndex(view => view.SmallLibItem.Name == item.Name));
        // The old preview stops before the new value is written and the next preview starts.
        unconfirmedSelection?.InterruptPreview();
        unconfirmedSelection = item;
        SetRawValue(ValueOf(item));
        if (item.HasPreview)
            item.PreviewAction(null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        unconfirmedSelection?.InterruptPreview();
    }

    /// <summary>
    /// Seven items in three columns take 3 by 3 cells, or 100.5 by 100.5 points; two items take 2
    /// by 1. Dividing as float keeps a last row that is partly filled.
    /// </summary>
    private Vector2 GridSize(int count) => ToggleSize * new Vector2(Math.Min(count, ButtonGrid.Columns), MathF.Ceiling((float)count / ButtonGrid.Columns));
}
