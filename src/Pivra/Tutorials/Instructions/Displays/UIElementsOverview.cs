namespace BuildingInstructions.UI;

/// <summary>The column of a page's small pictures. It shares its height among them, and lets one be large at a time.</summary>
public sealed class UIElementsOverview : UiComponent
{
    private readonly UIBuildingInstructionResizeableElementSizeComparer elementComparer = new();

    private List<UIBuildingInstructionElementResizeable> resizableElements = [];
    private List<IToggleableElement> toggleableElements = [];

    /// <summary>The caption, whose height isn't shared.</summary>
    [Authored]
    public Label TextElement { get; set; } = null!;

    /// <summary>What stays free between the boxes.</summary>
    [Authored]
    public float Gap { get; set; }

    public int ActiveCount() => resizableElements.Count(IsShown);

    /// <summary>All others are small while one is large, so it grows only into what they leave.</summary>
    public void CalculateExpandableSizes()
    {
        var shown = resizableElements.FindAll(IsShown);
        shown.Sort(elementComparer);
        var height = RectTransform.Height - TextElement.RectTransform.Height;
        var free = height - shown.Sum(element => element.BoxRegularSize.Y) - Gap * (shown.Count - 1);
        foreach (var element in shown)
        {
            var room = free + element.BoxRegularSize.Y;
            element.CalculateMaxEpandableSize(element == shown[^1] ? room : MathF.Min(room, height / shown.Count));
        }
    }

    protected override void OnCreated()
    {
        resizableElements = Object.GetComponentsInChildren<UIBuildingInstructionElementResizeable>(withInactive: true);
        toggleableElements = Object.GetComponentsInChildren<IToggleableElement>(withInactive: true);
        foreach (var element in toggleableElements)
            element.OnToggled += CollapseOthers;
    }

    private static bool IsShown(UIElement element) => element.Object.ActiveSelf;

    private void CollapseOthers(IToggleableElement toggled)
    {
        if (!toggled.IsToggled)
            return;

        foreach (var other in toggleableElements.Where(other => other != toggled && other.IsToggled))
            other.Toggle();
    }
}
