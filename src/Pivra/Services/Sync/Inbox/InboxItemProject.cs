/*
 * Runs one project card in the inbox, from its first appearance until it is taken or refused.
 * Setup must come first, since ProjectId and Model read the project it stores. Taking downloads
 * the project and wraps the card up; refusing asks for a second tap and puts the ID on the ignore
 * list. Both set IsLeaving and end in Leave, which has InboxMenu remove the project, either after
 * the last motion or at once if the card can't show one.
 */
using System.Collections;
using Halix;
using Kivo.Logger;
using Kivo.Sync;

namespace Pivra.Services.Sync;

/// <summary>A friend's project in the inbox, to be taken or refused.</summary>
public sealed class InboxItemProject : UIPanel
{
    private static readonly ILog Logger = LogManager.GetLogger<InboxItemProject>();

    private InboxItemFriend inboxItemFriend = null!;
    private ProjectModel projectModel = null!;
    private InboxMenu inbox = null!;
    /// <summary>
    /// True from the tap until a download fails. After a success it stays true, so the buttons
    /// remain off while the card leaves.
    /// </summary>
    private bool isLoading;

    /// <summary>Its modifiers wrap the project up when it is taken.</summary>
    [Authored]
    public EngineObject Parcel { get; set; } = null!;

    [Authored]
    public ModelPortrait ModelImage { get; set; } = null!;

    [Authored]
    public Label ProgramName { get; set; } = null!;

    [Authored]
    public ButtonBehaviour DownloadButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour RejectButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour ConfirmRejectButton { get; set; } = null!;

    public string ProjectId => projectModel.ID;

    /// <summary>It has been taken or refused, and only its last motion keeps it.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>
    /// The build name must match the enum's name exactly: "Guitar" gives Guitar, while "guitar" or
    /// no name at all gives CreativeCanvas.
    /// </summary>
    private ModelType Model => Enum.GetValues<ModelType>().FirstOrDefault(model => model.ToString() == projectModel.BuildName, ModelType.CreativeCanvas);

    /// <summary>
    /// Call it once per card: it adds click handlers, and a second call would make each tap count
    /// twice.
    /// </summary>
    public void Setup(InboxItemFriend inboxItemFriend, ProjectModel projectModel, InboxMenu inbox)
    {
        (this.inboxItemFriend, this.projectModel, this.inbox) = (inboxItemFriend, projectModel, inbox);
        ProgramName.Text = projectModel.DisplayName ?? "";
        ModelImage.Show(Model);
        DownloadButton.onClicked += OnDownloadClicked;
        RejectButton.onClicked += () => AskToConfirm(true);
        ConfirmRejectButton.onClicked += OnConfirmRejectClicked;
    }

    public void RemoveFromList()
    {
        // Set before Hide, because OnBecameInvisible and OnDisabled remove the card only if it is
        // leaving. It also keeps InboxItemFriend.Follow from removing the card in the middle of
        // its motion.
        IsLeaving = true;
        if (IsVisible && IsActiveAndEnabled)
            Hide(immediate: false);
        else
            Leave();
    }

    /// <summary>The side panel may have shut in the middle of a motion, so it always comes anew.</summary>
    protected override void OnEnabled()
    {
        AskToConfirm(false);
        IsVisible = false;
        Show(immediate: false);
    }

    protected override void OnDisabled()
    {
        // A card switched off in the middle of its last motion would not finish it, so the removal
        // is done here.
        if (IsLeaving)
            Leave();
    }

    /// <summary>Folded away it stays active: its group switches all of them off, and on again.</summary>
    protected override void OnBecameInvisible()
    {
        if (IsLeaving)
            Leave();
    }

    private void Leave()
    {
        // A download can end after the menu or the friend's group has been destroyed, and then
        // there is no list left to update.
        if (inbox.IsAlive() && inboxItemFriend.IsAlive())
            inbox.RemoveProjectFromList(inboxItemFriend, ProjectId);
    }

    private void AskToConfirm(bool asks)
    {
        RejectButton.Object.SetActive(!asks);
        ConfirmRejectButton.Object.SetActive(asks);
    }

    private void SetLoading(bool value)
    {
        isLoading = value;
        DownloadButton.Interactable = RejectButton.Interactable = !value;
        // Puts an open question away as well, so the confirming button can't stay on screen during
        // a download.
        AskToConfirm(false);
    }

    private void Track(bool isTaken) => Analytics.Instance?.TrackPlenkoProjectReceivedEvent(Model, isTaken, Prefs.GetThemeCompleted(Model, themeId: 0));

    private void OnDownloadClicked()
    {
        if (isLoading || IsLeaving)
            return;

        Logger.Debug("Downloading program with id: " + ProjectId);
        Track(isTaken: true);
        // Must come before the download starts: the reply may arrive before the call returns, and
        // a failure's SetLoading(false) would then be overwritten, leaving the buttons off for
        // good.
        SetLoading(true);
        SynchronisationController.Instance.PivraProjectSharingController.DownloadSharedProject(projectModel, OnDownloadCompleted);
    }

    private void OnDownloadCompleted(ProjectDownloadResponse response)
    {
        if (!response.Successful)
        {
            Logger.Warn("Error during download of project from Omvil");
            // The card may be gone by the time the reply comes, and its buttons must not be
            // touched then.
            if (this.IsAlive())
                SetLoading(false);
            return;
        }

        Logger.Debug("Project download successful, saved to " + response.ProjectPath);
        // Done whether or not the card still exists, since the project has been saved either way.
        LobbyParcel.UpdateAny();

        // At the very first start its model wouldn't answer yet.
        Prefs.EndFirstStart();
        // Set before the wrapping starts, so that closing the panel halfway still removes the card
        // through OnDisabled.
        IsLeaving = true;
        if (this.IsAlive() && IsActiveAndEnabled)
            StartRoutine(WrapUp());
        else
            Leave();
    }

    private IEnumerator WrapUp()
    {
        Parcel.SetActive(true);
        var motions = Parcel.GetComponentsInChildren<UIModifier>(withInactive: true);
        foreach (var motion in motions)
        {
            // Each motion is put back to its start before it runs, so the parcel plays in full
            // whatever state its modifiers were in.
            motion.Reset(isReverse: false);
            motion.Go(reverse: false, isImmediate: false);
        }

        yield return Pause.Until(() => !motions.Exists(static motion => motion.IsAnimating));
        yield return Pause.Seconds(0.25);
        RemoveFromList();
    }

    private void OnConfirmRejectClicked()
    {
        if (isLoading || IsLeaving || !World.IsTapConsidered)
            return;

        Track(isTaken: false);
        AskToConfirm(false);
        // Refusing only records the ID here and removes the card; this method asks for no deletion
        // of the friend's project.
        SynchronisationController.Instance.PivraSharingIgnoreListSynchroniser.AddToIgnoreList(ProjectId);
        RemoveFromList();
    }
}
