/*
 * Runs the recording dialog from its first frame to its closing. ConfigRecordingDialog has to be
 * called before OnFirstUpdate if a bank of the caller's is to be used; that method then shows the
 * stored sound, makes the buttons and enters a resting state. From there each button leads to a
 * handler that changes CurrentState through UpdateUIStates, which decides what can be pressed.
 * Closing by the user waits a frame and then joins Close, which ends recording or playback,
 * releases what is held and tells the listeners.
 */
using System.Collections;
using Modules.Common.Ui;
using static Programming.ButtonState;

namespace Programming;

/// <summary>Where a sound is recorded, cropped, and given a voice and a picture.</summary>
public sealed partial class AudioRecordingDialog : UiComponent
{
    /// <summary>What the waveform and the sliders span.</summary>
    public const float Seconds = MicrophoneModel.RecordUserLength;

    /// <summary>
    /// Filled in SetUpButtons and read by FindKey and the opening event, so its keys are names that
    /// hosts use.
    /// </summary>
    private readonly Dictionary<string, ScreenSpaceReporter> screenSpaceReporters = [];

    private Action<bool, bool>? onAudioDialogClosedInternal;
    private Action<string>? onIconChanged;
    private string? currentSelectedIconPath;
    private ControlButton recordingButton = null!;
    private ControlButton playButton = null!;
    private ControlButton stopButton = null!;
    private UserRecordedSoundFilterButtons filterButtons = null!;

    /// <summary>
    /// Says whether Close has a chooser to end.
    /// </summary>
    private bool isChoosingIcon;
    /// <summary>
    /// Covers the frame between the user's click and Close, in which IsClosed isn't set yet.
    /// </summary>
    private bool isClosing;

    /// <summary>
    /// Unknown lasts until the first update. NoSound and Stopped are the resting states. Recording
    /// is reached through SlidersIsAnimating, Playing straight from Stopped, and both end in a
    /// resting state. The slide back after a recording already counts as resting.
    /// </summary>
    public enum DialogState
    {
        NoSound = 0,
        Stopped = 1,
        Playing = 2,
        Recording = 3,
        SlidersIsAnimating = 4,
        Unknown = 5,
    }

    [Authored]
    public Button CloseButton { get; set; } = null!;

    [Authored]
    public ControlButton BigLibraryButton { get; set; } = null!;

    [Authored]
    public ScreenSpaceReporter ResetFiltersButton { get; set; } = null!;

    [Authored]
    public RectTransform ControlContent { get; set; } = null!;

    [Authored]
    public Template ControlButtonTemplate { get; set; } = null!;

    public DialogState CurrentState { get; private set; } = DialogState.Unknown;

    internal bool IsClosed { get; private set; }

    /// <param name="audioBank">None takes that of the open canvas.</param>
    /// <param name="onDialogClosed">Told whether something was recorded, and whether it was closed by force.</param>
    /// <param name="onIconChanged">Told the ID of an item of the icon library.</param>
    public void ConfigRecordingDialog(CustomAudioBank? audioBank, Action<bool, bool>? onDialogClosed, Action<string>? onIconChanged, string? selectedIconPath) =>
        (targetAudioBank, onAudioDialogClosedInternal, this.onIconChanged, currentSelectedIconPath) = (audioBank!, onDialogClosed, onIconChanged, selectedIconPath);

    /// <summary>Empty or none for the plain voice.</summary>
    public string? GetActiveFilter() => filterButtons.SelectedFilterName;

    /// <param name="name">One of those that it reports when it has opened.</param>
    public RectTransform? FindKey(string name) => screenSpaceReporters.GetValueOrDefault(name)?.RectTransform;

    /// <summary>Closes in the next frame.</summary>
    public void OnCloseClicked()
    {
        // A second click, or the bottom area hiding after a click, must not start a second delayed
        // close.
        if (isClosing || IsClosed)
            return;

        isClosing = true;
        LeaveIconChooser();
        StartRoutine(DelayedClose());
    }

    /// <summary>Keeps what has been recorded so far.</summary>
    public void Close(bool forceClose)
    {
        if (IsClosed)
            return;

        // Set before anything else, so that a call back into Close returns at once and a recording
        // that completes during the closing moves its sliders without animation.
        IsClosed = true;
        LeaveIconChooser();
        // Comes before LetGo, which destroys the clips: an ending recording may still have to be
        // stored, and Save does nothing without currentClip.
        StopPlayBackAndRecording(updateUI: false);
        LetGo();
        InputBlockerManager.Instance.RemoveInputBlocker();
        World.Destroy(Object);
        // Told after the stop, so that a recording stored during it is counted in
        // somethingRecorded.
        onAudioDialogClosedInternal?.Invoke(somethingRecorded, forceClose);
        Closed.Value?.Invoke();
    }

    /// <summary>
    /// The listeners of OnAudioDialogClosed still hear of the closing.
    /// </summary>
    internal void DropClosedCallback() => onAudioDialogClosedInternal = null;

    /// <summary>
    /// Found this early because GetActiveFilter depends on it. Single throws unless there is
    /// exactly one such component among the children.
    /// </summary>
    protected override void OnCreated() => filterButtons = Object.GetComponentsInChildren<UserRecordedSoundFilterButtons>().Single();

    protected override void OnFirstUpdate()
    {
        // Close can be called before the first frame, and nothing should be set up then.
        if (IsClosed)
            return;

        // A bank from ConfigRecordingDialog wins over that of the canvas. With neither, the dialog
        // can't work and throws.
        targetAudioBank ??= CanvasHandler.Instance.CurrentAudioBankForCanvas
            ?? throw new InvalidOperationException($"There is nowhere to record to: open a project, or give {nameof(ConfigRecordingDialog)} a bank.");
        World.Input.TouchScreen.HoldToOneFinger(this);

        // The order matters: RestingState needs the clip that this loads, and UpdateUIStates needs
        // the three buttons that SetUpButtons makes.
        ShowStoredSound();
        SetUpButtons();
        UpdateUIStates(RestingState);
        BottomUIHandler.Instance?.OnGoingToNewState += OnBottomAreaMoves;
        StartRoutine(DelayedStart());
    }

    protected override void OnDestroyed() => LetGo();

    private void SetUpButtons()
    {
        CloseButton.Clicked += OnCloseClicked;
        BigLibraryButton.Config("IconPicker", OnOpenBigLibClicked, hasActiveState: false);
        // Both handlers run for each choice: the first changes the sound and may save, the second
        // changes the bar's pitch.
        filterButtons.OnFilterSelected += OnFilterSelected;
        filterButtons.OnFilterSelected += ProgressBar.OnFilterSelected;

        screenSpaceReporters["Close"] = CloseButton.GetComponent<ScreenSpaceReporter>()!;
        screenSpaceReporters["ResetFilters"] = ResetFiltersButton;
        screenSpaceReporters["ChangeIcon"] = BigLibraryButton;
        foreach (var button in filterButtons.FilterButtons)
            screenSpaceReporters[button.FilterName] = button;

        // The name is the button's key for the host and also part of its icons' names, so changing
        // it affects both.
        recordingButton = AddControlButton("Record", OnRecordClicked, hasActiveState: true);
        playButton = AddControlButton("Play", OnPlayClicked, hasActiveState: true);
        stopButton = AddControlButton("Stop", () => StopPlayBackAndRecording(updateUI: true), hasActiveState: false);
    }

    private ControlButton AddControlButton(string name, Action onPressed, bool hasActiveState)
    {
        var button = World.Instantiate(ControlButtonTemplate, ControlContent).GetComponent<ControlButton>()!.Named(name);
        button.Config(name, onPressed, hasActiveState);
        screenSpaceReporters[name] = button;
        return button;
    }

    private void UpdateUIStates(DialogState state)
    {
        // An unlisted state, Unknown included, throws before CurrentState or a button has changed.
        var (record, play, stop) = state switch
        {
            DialogState.NoSound => (Normal, InActive, InActive),
            DialogState.Stopped => (Normal, Normal, InActive),
            DialogState.Playing => (InActive, Active, Normal),
            DialogState.Recording => (Active, InActive, Normal),
            DialogState.SlidersIsAnimating => (InActive, InActive, InActive),
            _ => throw new ArgumentOutOfRangeException(nameof(state), state, "The dialog can't be put into this state."),
        };

        CurrentState = state;
        // A sound from a wave file can't be recorded over, so the record button is inactive in
        // every state, whatever the table says.
        recordingButton.SetButtonState(Record is { isWaveFile: true } ? InActive : record);
        playButton.SetButtonState(play);
        stopButton.SetButtonState(stop);

        var isResting = state is DialogState.NoSound or DialogState.Stopped;
        // The crop and the close button are locked while something runs. OnCloseClicked itself
        // doesn't look at the state, so a hiding bottom area can still close the dialog during a
        // recording.
        LeftSliderHitArea.TakesHits = RightSliderHitArea.TakesHits = CloseButton.Interactable = isResting;
        LeftSlider.Interactable = RightSlider.Interactable = isResting;
        BigLibraryButton.SetButtonState(isResting ? Normal : InActive);
    }

    /// <summary>The buttons have their places only after a frame's layout.</summary>
    private IEnumerator DelayedStart()
    {
        yield return null;
        Opened.Value?.Invoke(screenSpaceReporters.ToDictionary(named => named.Key, named => named.Value.GetScreenSpaceRect()));
    }

    private IEnumerator DelayedClose()
    {
        yield return null;
        Close(forceClose: false);
    }

    private void OnBottomAreaMoves(BottomViewState nextStop)
    {
        if (nextStop == BottomViewState.Hide)
            OnCloseClicked();
    }

    private void OnOpenBigLibClicked()
    {
        // The chooser would interrupt the interaction that is going on, so nothing happens if that
        // one doesn't allow it.
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
            return;

        // The sliders jump to the kept part, so that no animation is left half done while the
        // dialog is hidden.
        StopAnimations();
        isChoosingIcon = true;
        // The first callback hides the dialog and the last shows it again. The current icon's path
        // goes along as the selection.
        BigLibView.Instance!.Show(IconLibrary.Instance.IconBigLibrary(), () => Object.SetActive(false), ChangeIcon, () => Object.SetActive(true), currentSelectedIconPath);
    }

    private void ChangeIcon(string iconPath)
    {
        // Remembered so that the chooser starts from this icon when it is opened again.
        currentSelectedIconPath = iconPath;
        onIconChanged?.Invoke(iconPath);
    }

    /// <summary>It would go on choosing for a dialog that is gone.</summary>
    private void LeaveIconChooser()
    {
        if (isChoosingIcon)
            InteractionLifespan.End<BigLibLifespan>();
        isChoosingIcon = false;
    }

    /// <summary>
    /// Called by Close and by OnDestroyed, so it also covers a dialog destroyed without Close, and
    /// has to bear running twice.
    /// </summary>
    private void LetGo()
    {
        BottomUIHandler.Instance?.OnGoingToNewState -= OnBottomAreaMoves;
        World.Input.TouchScreen.ReleaseFingers(this);
        StopPlayback();
        World.Destroy(newClip);
        World.Destroy(currentClip);
    }
}
