/*
 * Puts a tile into its edit mode and carries out, or passes on, what is chosen there.
 * OnEditButtonClicked makes the action buttons on first use, fits them to the project and shows
 * them; sharing, duplicating and the icon go out through callbacks, while the level and deletion
 * are dealt with here. A deletion removes the project first and only then runs DoDelete, which
 * ends by freeing the tile for reuse. ListenToEditing runs once per tile, from OnCreated, and
 * ResetEditing at each Setup, since a tile may get another project.
 */
using System.Collections;
using Kivo.Logger;
using Pivra.Services.Sync;
using Programming;

namespace Halix;

/// <summary>What can be done with the project besides opening it.</summary>
public sealed partial class UIProjectActivityButton
{
    public Action<UIProjectActivityButton>? onEditClicked;
    public Action<UIProjectActivityButton>? onShareClicked;
    public Action<UIProjectActivityButton>? onEditIconClicked;
    public Action? onEditNameInitiated;
    public Action? onEditNameClosed;

    /// <summary>Its folder is gone by then.</summary>
    public Action<UIProjectActivityButton>? onDeleted;

    /// <summary>With what is to be done to the copy, if anything.</summary>
    public Action<UIProjectActivityButton, Action<SorelProjectFolder>?>? onDuplicateClicked;

    /// <inheritdoc cref="onDuplicateClicked"/>
    public Action<UIProjectActivityButton, Action<SorelProjectFolder>?>? onNoSyncPanelDuplicateClicked;

    /// <summary>Only this template's palette has levels to choose from.</summary>
    private const string TemplateWithLevels = "Empty";

    private static readonly ILog Logger = LogManager.GetLogger<UIProjectActivityButton>();

    /// <summary>
    /// Null until the first edit, and kept from then on, even when the tile is set up with another
    /// project.
    /// </summary>
    private ProjectActions? actions;

    [Authored]
    public ButtonBehaviour EditButton { get; set; } = null!;

    /// <summary>Tells that recorded sounds stay on this device.</summary>
    [Authored]
    public ButtonBehaviour NoSyncButton { get; set; } = null!;

    /// <summary>Forwards, they take those two buttons away.</summary>
    [Authored]
    public List<UIModifier> CornerButtonFades { get; set; } = [];

    /// <summary>Makes its action buttons, when it is first edited: most tiles never are.</summary>
    [Authored]
    public Func<ProjectActions> ActionsTemplate { get; set; } = null!;

    /// <summary>Forwards, it shrinks the card away.</summary>
    [Authored]
    public UIModifier VisualScaleModifier { get; set; } = null!;

    [Authored]
    public ParticleBurst DisappearParticles { get; set; } = null!;

    /// <summary>
    /// Set by DoDelete and cleared by Deactivate; in between, a click doesn't open the project and
    /// a second confirmation is ignored.
    /// </summary>
    public bool IsAnimatingDelete { get; private set; }

    public static bool IsValidProjectName(string projectName) => !string.IsNullOrWhiteSpace(projectName);

    public void PlayEditingModifiers(bool reverse, bool immediate) => SelectedScaleModifier.Go(reverse, immediate);

    /// <summary>
    /// The flag runs against the name: false shows the action buttons and takes the corner buttons
    /// away, true does the opposite.
    /// </summary>
    public void SetEditButtonsVisible(bool reverse, bool immediate)
    {
        actions?.SetVisible(!reverse, immediate);
        CornerButtonFades.ForEach(fade => fade.Go(reverse, immediate));
        EditButton.Interactable = NoSyncButton.Interactable = reverse;
    }

    public void DismissEditing() => SetEditButtonsVisible(reverse: true, immediate: false);

    private void ListenToEditing()
    {
        EditButton.onClicked += OnEditButtonClicked;
        NoSyncButton.onClicked += OnNoSyncClicked;
        NameTag.onEditInitiated += ForgetDeletion;
        NameTag.onEditInitiated += () => onEditNameInitiated?.Invoke();
        NameTag.onEditClosed += () => onEditNameClosed?.Invoke();
    }

    private void ResetEditing()
    {
        SelectedScaleModifier.Reset(isReverse: false);
        // DoDelete leaves the card shrunk, so a reused tile would otherwise start out that way.
        VisualScaleModifier.Reset(isReverse: false);
        SetEditButtonsVisible(reverse: true, immediate: true);
    }

    private ProjectActions MakeActions()
    {
        // The handlers read the callbacks and the project only when they run, so they needn't be
        // attached again for the tile's next project.
        var made = World.Make(ActionsTemplate);
        made.DeleteButton.onConfirmed += OnDeleteConfirmed;
        made.ShareButton.onClicked += () => onShareClicked?.Invoke(this);
        made.DuplicateButton.onClicked += () => onDuplicateClicked?.Invoke(this, null);
        made.EditIconButton.onClicked += () => onEditIconClicked?.Invoke(this);
        made.ProgrammingLevelButton.onClicked += () => made.ProgrammingLevelSelector.ToggleSelectionVisibility(IsInLastColumn, onAnimationComplete: null);
        made.ProgrammingLevelSelector.OnLevelSelection += ProgrammingLevelSelectorClicked;
        foreach (var other in new[] { made.ShareButton, made.EditIconButton, made.ProgrammingLevelButton })
            other.onClicked += ForgetDeletion;
        return made;
    }

    /// <summary>Who does something else has thought better of it, and may not remember that one tap was left.</summary>
    private void ForgetDeletion() => actions?.DeleteButton.ChangeState(DoubleConfirmationButton.EState.Initial, immediate: true);

    private void ProgrammingLevelSelectorClicked(int level)
    {
        // If the change fails, the selector goes back to the level that the folder still holds.
        if (!ProjectFolder.TryChange(() => ProjectFolder.SetPaletteLevel((PaletteLevel)level)))
            actions!.ProgrammingLevelSelector.SetSelectedLevel(ProjectFolder.PaletteLevel);
    }

    private void OnEditButtonClicked()
    {
        actions ??= MakeActions();
        // Asked anew at each edit, as the connection and the tile's project may have changed since
        // the buttons were made.
        actions.ShareButton.Object.SetActive(IsOnline);
        // Without metadata no template is looked up. If no activity is found, null is compared
        // with the name, which hides the button too.
        actions.ProgrammingLevelButton.Object.SetActive(ProjectFolder.MetaData is not null && FreePlayUtility.GetProjectTemplateActivity(ProjectFolder)?.ReferenceName == TemplateWithLevels);
        actions.ProgrammingLevelSelector.SetSelectedLevel(ProjectFolder.PaletteLevel);
        ForgetDeletion();
        SetEditButtonsVisible(reverse: false, immediate: false);
        onEditClicked?.Invoke(this);
    }

    private void OnNoSyncClicked()
    {
        if (UIManager.Instance?.Get<SyncWarningPanel>() is not { } warning)
            return;

        // Assigned rather than added, so that the panel answers only for the tile clicked last.
        warning.onDuplicateClicked = () => onNoSyncPanelDuplicateClicked?.Invoke(this, copy =>
        {
            copy.RemoveUserSoundData();
            copy.RemoveEmptyFolders();
        });
        warning.Show(immediate: false);
    }

    private void OnDeleteConfirmed()
    {
        if (IsAnimatingDelete)
            return;

        try
        {
            // Comes before the animation, so that a failure on disk leaves the tile in place and
            // usable.
            FreePlayUtility.DeleteActivity(ProjectFolder, deleteRemotely: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"Couldn't delete {ProjectFolder.FolderPath}: {error.Message}");
            return;
        }

        StartRoutine(DoDelete());
    }

    private IEnumerator DoDelete()
    {
        IsAnimatingDelete = true;
        onDeleted?.Invoke(this);
        AudioManager.Instance?.PlaySfx(EAudioClip.GateSmokeFizzle);
        DisappearParticles.Play();
        // Back to the start first, so that the shrinking plays in full.
        VisualScaleModifier.Reset(isReverse: false);
        VisualScaleModifier.Go(reverse: false, isImmediate: false);
        // The card vanishes halfway through its shrinking: with a duration of 1 second, after 0.5.
        yield return Pause.Seconds(VisualScaleModifier.Duration / 2);

        SetVisibility(false);
        // The particles outlast the card, and switching the tile off now would cut them short.
        while (DisappearParticles.IsPlaying)
            yield return null;

        SynchronisationController.AutoSynchronise();
        // Must stay last, as it switches off the object that this routine runs on.
        Deactivate();
    }
}
