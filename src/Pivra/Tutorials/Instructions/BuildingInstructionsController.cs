using System.Collections;
using BuildingInstructions;
using BuildingInstructions.Data;
using Kivo.Logger;
using Pivra;
using Tutorial;
using static Halix.DragDownPanel;

namespace Halix;

/// <summary>
/// The first station of an activity. At a first visit it pulls the instructions down and holds the flow until the child
/// has closed them; later they can be pulled down at any time.
/// </summary>
public sealed partial class BuildingInstructionsController : BaseFlowState
{
    public const string ONE_TO_ONE_BUNDLE = "buildinginstructions/one2one";

    private static readonly ILog Logger = LogManager.GetLogger<BuildingInstructionsController>();

    private ActivityData? _currentData;

    /// <summary>None for an activity without instructions, and for one whose document can't be read.</summary>
    private InstructionPages? pages;

    /// <summary>The set-up has ended. Tells whether there are instructions.</summary>
    public event Action<bool>? onBuildingInstructionsReady;

    public override FlowState FlowState => FlowState.BuildingInstructions;

    /// <summary>Whether the child has ever got to the last page.</summary>
    public bool HasSeenInstructions => _currentData is not null && Prefs.GetHasSeenBuildingInstructions(_currentData);

    private static UIBuildingInstructionsPanel? Panel => UIManager.Instance?.Get<UIBuildingInstructionsPanel>();

    /// <summary>Also while it moves.</summary>
    public static bool IsBuildingInstructionPanelOpen() => Panel is { DragPanel.State: not EState.Up };

    protected override void CallOnAwake()
    {
        ForwardButton.onClicked += OnForwardPressed;
        BackButton.onClicked += OnBackPressed;
        Settings.SetDeviceFamilyProvider(new DeviceFamilyProvider());
        Settings.SetSettingsContentProvider(new SettingsContentProvider());
        Settings.SetScaleProvider(new WheelZoomSensitivityProvider());
        Settings.Load();
    }

    protected override void Setup()
    {
        _currentData = ZIBHub.Instance.CurrentActivityData;
        StartRoutine(DoSetup());
        if (_currentData is { } activity && !activity.HasBuildingInstructions())
            UpdateAnalytics(DataStorage.GetThemeOf(activity) is not { IsFreePlay: true } && !Prefs.GetHasEnteredActivity(activity));
    }

    /// <summary>
    /// Runs again whenever the connection flow sees the panel move, so it changes nothing that is as it should be. The inside of
    /// a block hides the panel, and nobody could close it there.
    /// </summary>
    protected override void Run()
    {
        var isOpen = IsBuildingInstructionPanelOpen();
        if (pages is null || (!isOpen && (Prefs.GetHasEnteredActivity(_currentData!) || TutorialUtility.IsModelBlockOpen)))
        {
            RequestMoveToNextFlowState();
            return;
        }

        if (isOpen)
            return;

        StartPageLoad(Prefs.GetBuildingInstructionsIndex(_currentData!));
        Panel?.ShowBI(immediate: true);
    }

    protected override void CallOnDestroy()
    {
        if (!HasSeenInstructions)
            UpdateAnalytics(isInBuildingInstructions: false);
        pages?.KeepOnly(_ => false);
        if (_currentData?.BuildingInstructionSteps is not { Length: > 0 } steps || AssetBundleManager.Instance is not { } bundles)
            return;

        foreach (var name in steps.Select(BundleOf).OfType<string>().Append(ONE_TO_ONE_BUNDLE))
            bundles.UnloadAssetBundle(name, force: true);
    }

    private static string? BundleOf(BuildingInstructionStep step) => step.InstructionStep switch
    {
        EInstructionStepType.Folder => step.Identifier,
        EInstructionStepType.TwoDimensional => step.AssetBundleTag,
        _ => null,
    };

    private IEnumerator DoSetup()
    {
        Panel?.DragPanel.Object.SetActive(true);
        Panel?.HideBI(immediately: true);
        if (_currentData?.BuildingInstructionSteps is [var source, ..])
            yield return LoadDocument(source);

        if (pages is not null)
        {
            View.ReadSignsAhead();
            SetUpSlider(Prefs.GetBuildingInstructionsIndex(_currentData!));
            if (!Prefs.GetHasEnteredActivity(_currentData!))
            {
                Panel?.ShowBI(immediate: true);
                yield return LoadStep(_currentIndex);

                // The panel has come down meanwhile, before this listens to it.
                UpdateAnalytics(isInBuildingInstructions: true);
            }

            Panel?.DragPanel.onStateChanged += OnUIStateChanged;
        }

        onBuildingInstructionsReady?.Invoke(pages is not null);
        StateManager.Instance.NextSetup();
    }

    private IEnumerator LoadDocument(BuildingInstructionStep source)
    {
        var load = AssetBundleManager.Instance.LoadAssetAsync(source.AssetBundleTag, "Entry", typeof(TextResource));
        yield return load;

        if (BuildingInstruction.Read(load.GetAsset<TextResource>()?.Text) is { StepEntries: { Length: > 0 } entries })
            pages = new InstructionPages(this, source, entries);
        else
            Logger.Error("Current building instruction not assigned after interpreting");
    }

    private void OnUIStateChanged(EState state)
    {
        if (state is EState.Animating or EState.Dragging)
            return;

        UpdateAnalytics(isInBuildingInstructions: state == EState.Down);
        if (state == EState.Down || StateManager.Instance.CurrentFlowState != FlowState)
            return;

        if (HasSeenInstructions)
        {
            Prefs.SetHasEnteredActivity(_currentData!, true);
            Prefs.Save();
        }

        RequestMoveToNextFlowState();
    }

    private void UpdateAnalytics(bool isInBuildingInstructions)
    {
        if (_currentData is null)
            return;

        if (isInBuildingInstructions)
            Analytics.Instance?.TrackBuildingInstructionsState(_currentData, isFirstTimeInActivity: !HasSeenInstructions, firstPage: _currentIndex + 1);
        else
            Analytics.Instance?.TrackBuildingInstructionsStateEnded(_currentData, lastPage: _currentIndex + 1, _hasSeenLastPage);
    }
}
