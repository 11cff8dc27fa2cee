using System.Collections;
using Pivra;

namespace Halix;

/// <summary>One project in the grid: its thumbnail, its icon and its name. What a friend has sent is a parcel until it is unpacked.</summary>
public sealed partial class UIProjectActivityButton : GridLayoutElement, PoolableObject
{
    public Action<UIProjectActivityButton>? onProjectButtonClicked;

    private int columnCount = 1;
    private object? look;
    private bool isInReach;

    /// <summary>All that is seen of it. It is switched off while the tile is far out of view.</summary>
    [Authored]
    public EngineObject Body { get; set; } = null!;

    /// <summary>The card, as against the parcel.</summary>
    [Authored]
    public EngineObject VisualRoot { get; set; } = null!;

    [Authored]
    public ButtonBehaviour ActivityButton { get; set; } = null!;

    [Authored]
    public Image ActivityIllustration { get; set; } = null!;

    [Authored]
    public ProjectThumbnail BackgroundIllustration { get; set; } = null!;

    [Authored]
    public ProjectNameTag NameTag { get; set; } = null!;

    /// <summary>Marks what has come from another user.</summary>
    [Authored]
    public EngineObject UserIcon { get; set; } = null!;

    /// <summary>Enlarges it while it is edited, and before it opens.</summary>
    [Authored]
    public UIModifier SelectedScaleModifier { get; set; } = null!;

    [Authored]
    public EngineObject GlowRoot { get; set; } = null!;

    /// <summary>The show of a tile that is new, or has just been unpacked.</summary>
    [Authored]
    public List<UIModifier> CreateModifiers { get; set; } = [];

    [Authored]
    public ParticleBurst PaperParticles { get; set; } = null!;

    /// <summary>The parcel.</summary>
    [Authored]
    public ButtonBehaviour RecievedButton { get; set; } = null!;

    /// <summary>They unpack the parcel.</summary>
    [Authored]
    public List<UIModifier> RecievedModifiers { get; set; } = [];

    [Authored]
    public UIModifier RecieveAppearAnimation { get; set; } = null!;

    public SorelProjectFolder ProjectFolder { get; private set; } = null!;

    /// <summary>While it comes, or is unpacked.</summary>
    public bool IsInShow { get; private set; }

    public bool IsInLastColumn => (Index + 1) % columnCount == 0;

    private static bool IsOnline => KivoIntegrationHandler.Instance is { OfflineMode: false };

    public bool IsAvailable() => !Object.ActiveSelf;

    public void Activate()
    {
        GlowRoot.SetActive(false);
        Object.SetActive(true);
    }

    public void Deactivate()
    {
        IsAnimatingDelete = false;
        Object.SetActive(false);
        Transform.SetAsLastSibling();
    }

    /// <param name="setVisible">Otherwise it waits unseen for <see cref="DoPlayCreateNewProjectEffect"/>.</param>
    /// <param name="isNew">Whether it asks to be opened as soon as the input is on.</param>
    public void Setup(SorelProjectFolder projectFolder, int columns, bool setVisible, bool isNew)
    {
        (ProjectFolder, columnCount, look) = (projectFolder, columns, LookOf(projectFolder));
        SetInReach(false);
        var isReceived = projectFolder.IsReceived;
        var isOpened = Prefs.GetHasOpenedRecievedActivity(projectFolder.FolderPath);
        if (setVisible && !isReceived && !isOpened)
            Prefs.SetHasOpenedRecievedActivity(projectFolder.FolderPath, true);

        var isPacked = isReceived && !isOpened;
        SetReceiveVisibility(setVisible && isPacked);
        SetVisibility(setVisible && !isPacked);
        UserIcon.SetActive(isReceived);
        NoSyncButton.Object.SetActive(IsOnline && projectFolder.HasUserRecordedAudioData);
        ActivityIllustration.Enabled = false;
        NameTag.Bind(projectFolder);
        RecievedModifiers.ResetModifiers(reverse: false);
        CreateModifiers.ResetModifiers(reverse: true);
        ResetEditing();
        if (isNew && projectFolder.MetaData is not null)
            StartRoutine(AutoOpenNewProject());
    }

    /// <summary>Whether the project still looks as it did when the tile was set up with it.</summary>
    public bool Shows(SorelProjectFolder projectFolder) => LookOf(projectFolder).Equals(look);

    /// <summary>Its pictures are loaded when it comes near the view, and let go when it leaves. While its grid is hidden, nothing is near.</summary>
    public void SetInReach(bool isNear)
    {
        if (isInReach == (IsActiveAndEnabled && (isNear || IsInShow)))
            return;

        isInReach = !isInReach;
        Body.SetActive(isInReach);
        if (!isInReach)
        {
            BackgroundIllustration.Clear();
            return;
        }

        ReloadIcon();
        StartRoutine(BackgroundIllustration.Load(ProjectFolder));
    }

    public void ReloadIcon() => StartRoutine(FreePlayUtility.GetProjectIcon(ProjectFolder, icon => (ActivityIllustration.Sprite, ActivityIllustration.Enabled) = (icon, icon is not null)));

    public void SetVisibility(bool visibility) => VisualRoot.SetActive(visibility);

    public void SetReceiveVisibility(bool visibility) => RecievedButton.Object.SetActive(visibility);

    public void SetGreyscaleMaterials(Material? material) => ActivityIllustration.Material = material;

    public IEnumerator DoPlayCreateNewProjectEffect(bool recievedActivity)
    {
        SetReceiveVisibility(recievedActivity);
        SetVisibility(!recievedActivity);
        if (recievedActivity)
        {
            RecieveAppearAnimation.Reset(isReverse: false);
            RecieveAppearAnimation.Go(reverse: false, isImmediate: false);
        }

        return InShow(DoPlayGlowAndParticle());
    }

    private static object LookOf(SorelProjectFolder project) =>
        (project.FolderPath, project.MetaData?.Name, project.PaletteLevel, project.PivraProjectMetaData?.icon, project.PivraProjectMetaData?.author, ProjectThumbnail.DateOf(project));

    protected override void OnCreated()
    {
        ActivityButton.onClicked += OnActivityButtonClicked;
        RecievedButton.onClicked += OnReceiveClicked;
        ListenToEditing();
    }

    /// <summary>Its show and its loads have been cut off.</summary>
    protected override void OnDisabled()
    {
        IsInShow = false;
        SetInReach(false);
    }

    private void OnActivityButtonClicked()
    {
        if (!IsAnimatingDelete)
            onProjectButtonClicked?.Invoke(this);
    }

    private IEnumerator AutoOpenNewProject()
    {
        while (UIManager.Instance is { InputEnabled: false })
            yield return null;
        onProjectButtonClicked?.Invoke(this);
    }

    private void OnReceiveClicked()
    {
        if (!IsInShow)
            StartRoutine(InShow(DoReceive()));
    }

    /// <summary>A show would stand still if it were scrolled out of reach.</summary>
    private IEnumerator InShow(IEnumerator show)
    {
        IsInShow = true;
        SetInReach(true);
        yield return show;
        IsInShow = false;
    }

    private IEnumerator DoReceive()
    {
        Prefs.SetHasOpenedRecievedActivity(ProjectFolder.FolderPath, true);
        Analytics.Instance?.TrackPlenkoProjectOpenedEvent(FreePlayUtility.GetModelTypeFromProjectFolder(ProjectFolder));
        RecievedModifiers.PlayModifiers(reverse: false, immediate: false);
        while (RecievedModifiers.IsAnimating())
            yield return null;

        SetReceiveVisibility(false);
        SetVisibility(true);
        yield return DoPlayGlowAndParticle();
    }

    private IEnumerator DoPlayGlowAndParticle()
    {
        AudioManager.Instance?.PlaySfx(EAudioClip.ActivityBrickUnlock);
        GlowRoot.SetActive(true);
        CreateModifiers.PlayModifiers(reverse: false, immediate: false);
        PaperParticles.Play();
        while (CreateModifiers.IsAnimating() || PaperParticles.IsPlaying)
            yield return null;
    }
}
