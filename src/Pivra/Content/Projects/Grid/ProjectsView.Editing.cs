using System.Collections;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>One tile at a time is lifted out of the grid to be edited, while the others are dimmed.</summary>
public sealed partial class ProjectsView
{
    private UIProjectActivityButton? _currentlySelectedButton;
    private bool isDismissing;

    /// <summary>The layer over the grid that takes the edited tile.</summary>
    [Authored]
    public RectTransform SelectedProjectRoot { get; set; } = null!;

    [Authored]
    public ButtonBehaviour SelectedBackgroundButton { get; set; } = null!;

    /// <summary>Forwards, it dims the grid.</summary>
    [Authored]
    public UIImageColorModifier SelectedImageColorModifier { get; set; } = null!;

    [Authored]
    public UIProjectIconSelector IconSelector { get; set; } = null!;

    [Authored]
    public KeyboardBlocker? KeyboardBlocker { get; set; }

    public void HideIconSelector() => IconSelector.Hide(immediate: false);

    /// <summary>Ignored until the tile is lifted, and while the grid dims or brightens.</summary>
    public void DismissCurrentlySelectedProject()
    {
        if (_currentlySelectedButton is not { IsAnimatingDelete: false } tile || isDismissing)
            return;

        // The back button has forgotten this step by asking for it.
        if (!SelectedProjectRoot.Object.ActiveSelf || SelectedImageColorModifier.IsAnimating)
            onProjectEditEngaged?.Invoke();
        else
            StartRoutine(DoDismiss(tile));
    }

    private static void OnShareClicked(UIProjectActivityButton tile)
    {
        if (UIManager.Instance?.Get<UIFriendsListPanel>() is not { } friends)
            return;

        friends.ProgramToShare = tile.ProjectFolder;
        friends.Expand();
    }

    private void PrepareEditing()
    {
        SelectedBackgroundButton.onClicked += DismissCurrentlySelectedProject;
        IconSelector.onBeginShow += () => onIconSelectorBecameVisible?.Invoke();
        IconSelector.onBecameInvisible += () => onIconSelectorBecameInvisible?.Invoke();
        IconSelector.onIconChanged += () => _currentlySelectedButton?.ReloadIcon();
        SetTyping(null);
    }

    /// <summary>Another finger may leave another tile's pencil in the same moment.</summary>
    private void OnEditClicked(UIProjectActivityButton tile)
    {
        if (_currentlySelectedButton is not null)
        {
            tile.DismissEditing();
            return;
        }

        _currentlySelectedButton = tile;
        onProjectEditEngaged?.Invoke();
        StartRoutine(DoOnEditClicked(tile));
    }

    private IEnumerator DoOnEditClicked(UIProjectActivityButton tile)
    {
        using var hold = HoldInput();
        yield return DoCenterOnProjectButton(tile);
        if (_currentlySelectedButton != tile)
            yield break;

        SelectedProjectRoot.Object.SetActive(true);
        tile.Transform.SetParent(SelectedProjectRoot);
        tile.PlayEditingModifiers(reverse: false, immediate: false);
        SelectedImageColorModifier.Reset(isReverse: false);
        SelectedImageColorModifier.Go(reverse: false, isImmediate: false);
    }

    private IEnumerator DoDismiss(UIProjectActivityButton tile)
    {
        isDismissing = true;
        using var hold = HoldInput();
        HideIconSelector();
        tile.PlayEditingModifiers(reverse: true, immediate: false);
        tile.DismissEditing();
        SelectedImageColorModifier.Go(reverse: true, isImmediate: false);
        while (SelectedImageColorModifier.IsAnimating)
            yield return null;

        ReturnCurrentlySelected();
        SelectedProjectRoot.Object.SetActive(false);
    }

    private void ReturnCurrentlySelected()
    {
        if (_currentlySelectedButton is not { } tile)
            return;

        (_currentlySelectedButton, isDismissing) = (null, false);
        tile.Transform.SetParent(GridLayout.Transform);
        tile.Transform.SiblingIndex = tile.Index;
        tile.OnReorderCompleted();
        onProjectEditExited?.Invoke();
    }

    private void AbandonEditing()
    {
        IconSelector.Close();
        ReturnCurrentlySelected();
        SelectedProjectRoot.Object.SetActive(false);
    }

    private void OnButtonDeleted(UIProjectActivityButton tile) => StartRoutine(DoDeleteProject(tile));

    private IEnumerator DoDeleteProject(UIProjectActivityButton tile)
    {
        using var hold = HoldInput();
        while (tile.IsAnimatingDelete)
            yield return null;

        ReturnCurrentlySelected();
        _projectButtonPool.Return(tile);
        Reorder(immediate: false);
        SelectedImageColorModifier.Go(reverse: true, isImmediate: false);
        while (GridLayout.IsReordering || SelectedImageColorModifier.IsAnimating)
            yield return null;

        SelectedProjectRoot.Object.SetActive(false);
    }

    private void OnEditIconClicked(UIProjectActivityButton tile)
    {
        IconSelector.Set(tile.ProjectFolder);
        IconSelector.StandAside(toTheLeft: tile.IsInLastColumn);
        IconSelector.Show(immediate: false);
    }

    /// <param name="field">In which the child types; none when it is through.</param>
    private void SetTyping(InputField? field)
    {
        KeyboardBlocker?.Field = field?.RectTransform;
        KeyboardBlocker?.Object.SetActive(field is not null);
        ScrollRect.Enabled = field is null;
    }
}
