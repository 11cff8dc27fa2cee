/*
 * Keeps one tab of a row chosen and tells listeners the index of the hint that belongs to it.
 * Setup picks the tabs to use and starts DoReset, which slides the row away, chooses the first tab
 * and brings the row back. Clicks and resets both end in SelectHintTab, which updates the looks
 * and raises onHintTabClicked.
 */
using System.Collections;

namespace Halix;

/// <summary>The row of tabs, for an activity with more than one hint.</summary>
public sealed class HintTabsController : Component
{
    private List<HintDragTab> _activeHintDragTabs = [];
    private HintDragTab? _selectedTab;

    /// <summary>Tells the tab's place among those in use, too.</summary>
    public event Action<int, HintDragTab>? onHintTabClicked;

    /// <summary>No activity can show more hints than there are of these.</summary>
    [Authored]
    public List<HintDragTab> HintDragTabs { get; set; } = [];

    /// <summary>Forwards slides the row away.</summary>
    [Authored]
    public UITranslateModifier? HideModifier { get; set; }

    /// <summary>Without tabs it takes their room too.</summary>
    [Authored]
    public RectTransform ContentTransform { get; set; } = null!;

    public void Setup(int hintsAmount)
    {
        // Three hints use the first three tabs and switch the others off; a single hint uses none.
        _activeHintDragTabs = hintsAmount == 1 ? [] : [.. HintDragTabs.Take(hintsAmount)];
        foreach (var tab in HintDragTabs.Except(_activeHintDragTabs))
            tab.Object.SetActive(false);

        if (_activeHintDragTabs is not [var first, ..])
        {
            ContentTransform.AnchoredPosition = ContentTransform.SizeDelta = default;
            return;
        }

        foreach (var tab in _activeHintDragTabs)
        {
            tab.onHintDragTabClicked += SelectHintTab;
            // Only the look changes here. _selectedTab is left alone, so that SelectHintTab in
            // DoReset still sees a change and raises the event.
            tab.SetAsSelected(tab == first);
        }

        StartRoutine(DoReset(immediately: true));
    }

    public void OnShow()
    {
        // Raises the event again for the tab already chosen, which SelectHintTab wouldn't do.
        if (_selectedTab is not null)
            onHintTabClicked?.Invoke(Math.Max(_activeHintDragTabs.IndexOf(_selectedTab), 0), _selectedTab);
    }

    public void SelectHintTab(HintDragTab tab)
    {
        if (tab == _selectedTab)
            return;

        _selectedTab = tab;
        foreach (var (index, other) in _activeHintDragTabs.Index())
        {
            other.SetAsSelected(other == tab);
            if (other == tab)
                onHintTabClicked?.Invoke(index, tab);
        }

        // Among four children the content gets index 2, the last place but one.
        ContentTransform.SiblingIndex = Math.Max(ContentTransform.Parent!.Children.Count - 2, 0);
    }

    public void SelectHintTabByIndex(int index)
    {
        // The tabs in use are the first of HintDragTabs, so an index means the same tab in both
        // lists.
        if (_activeHintDragTabs.Count > 0)
            SelectHintTab(HintDragTabs[index]);
    }

    public void ResetHintTabs(bool immediately)
    {
        // Right after Setup the first tab is already marked, so no second routine starts beside
        // the one from there.
        if (_activeHintDragTabs.FindLastIndex(tab => tab.IsSelected) != 0)
            StartRoutine(DoReset(immediately));
    }

    public void ShowAllHintTabs() => _activeHintDragTabs.ForEach(tab => tab.Object.SetActive(true));

    private IEnumerator DoReset(bool immediately)
    {
        HideModifier?.Go(reverse: false, immediately);
        while (HideModifier is { IsAnimating: true })
            yield return null;

        // The choice changes while the row is out of the way.
        SelectHintTabByIndex(0);
        yield return null;
        HideModifier?.Go(reverse: true, immediately);
    }
}
