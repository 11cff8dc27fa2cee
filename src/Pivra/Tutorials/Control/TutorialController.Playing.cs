/*
 * Plays the tutorial's actions in order, one step at a time. Begin resets the state,
 * AdvanceTutorialActions clears away the old step, and the Advance routine moves the index and
 * hands the next action to DoTutorialAction. An action with a step stays current until the step
 * raises onCompleted, while palette actions are done at once and move straight on. A pause or open
 * hints tear the step down but keep it in _currentStep, from where Resume or HeedHints sets it up
 * again.
 */
using System.Collections;
using System.Numerics;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>The way from one action to the next.</summary>
public sealed partial class TutorialController
{
    private TutorialAction[] _actions = [];
    private int _currentStepIndex = -1;

    /// <summary>None while no step is set up.</summary>
    private Func<bool>? _actionCheckMethod;

    /// <summary>None between actions. It outlives a pause.</summary>
    private TutorialStep? _currentStep;

    private Routine? animationRoutine;
    private Routine? advanceRoutine;
    private BlockPlaces places = null!;
    /// <summary>
    /// The pointer state last reported; OnUpdate raises an event only when the real one differs
    /// from it.
    /// </summary>
    private bool screenClicked;

    public event Action? OnScreenWasClicked;

    public event Action? OnScreenClickWasReleased;

    /// <summary>
    /// Begin puts a new one here, so a reference kept from before belongs to the earlier run.
    /// </summary>
    public TrackedWork Tracked { get; private set; } = new(TutorialUtility.ExistsOnCanvas);

    /// <summary>Of the action that is being played, or has just ended.</summary>
    public int CurrentStepIndex => _currentStepIndex;

    /// <summary>
    /// With three actions this holds from index 2. With none it holds at -1, so the tutorial ends
    /// without playing anything.
    /// </summary>
    private bool IsAtLastAction => _currentStepIndex >= _actions.Length - 1;

    /// <summary>At most one runs: the one before it is stopped.</summary>
    public void StartTutorialAnimationRoutine(IEnumerator routine)
    {
        StopRoutine(animationRoutine);
        logger.Verbose(FormattableString.Invariant($"{World.Clock.Time} - A tutorial animation routine starts"));
        animationRoutine = StartRoutine(routine);
    }

    /// <summary>The child leaves as the tutorial asks. That completes it, unless more was to come.</summary>
    internal void OnLeftAsAsked()
    {
        // Only stores the completion. Unlike EndTutorial, it neither gives the screen back nor
        // asks for the next flow state.
        if (IsAtLastAction)
            Complete();
    }

    internal void LogSkipped(string reason) =>
        logger.Warn($"Action {_currentStepIndex} ({_actions[_currentStepIndex]?.Type}) of the tutorial of activity {_data!.Id} is skipped: {reason}");

    protected override void OnUpdate()
    {
        // Comes first because it may pause the tutorial; the hints are then ignored and the check
        // is already gone. The check's result isn't read here: a step moves on by raising
        // onCompleted.
        HeedDialog();
        HeedHints();
        _actionCheckMethod?.Invoke();
        if (TutorialUtility.IsPointerDown() == screenClicked)
            return;

        screenClicked = !screenClicked;
        (screenClicked ? OnScreenWasClicked : OnScreenClickWasReleased)?.Invoke();
    }

    private void Begin()
    {
        InstructionsPanel?.DragPanel.onStateChanged += OnDragStateChanged;
        Panel?.Show(immediate: true);
        Tracked = new TrackedWork(TutorialUtility.ExistsOnCanvas);
        // Bound to this very TrackedWork, so the two must be replaced together.
        places = new BlockPlaces(Tracked);
        (_actions, _currentStepIndex) = (_data!.Tutorial!.Actions, -1);
        // Must be set before advancing, since Advance gives up when the tutorial isn't running.
        _inProgress = _isRunning = true;
        AdvanceTutorialActions();
    }

    private void Resume()
    {
        _isRunning = true;
        places.CatchUp();
        // A kept step is set up from its start. Without one the pause fell between actions: an
        // Advance still waiting will go on by itself, and a second one would skip an action, so a
        // new one starts only if the last is done.
        if (_currentStep is not null)
            DoStep(_currentStep, _actions[_currentStepIndex]);
        else if (advanceRoutine is not { IsDone: false })
            advanceRoutine = StartRoutine(Advance());

        if (TutorialUtility.IsModelBlockOpen && _currentStep is not WaitForModelBlockBackButtonInput)
            Panel?.SetModelBlockExitBlockerEnabled(true);
    }

    private void AdvanceTutorialActions()
    {
        // Needs _currentStep, so it has to come before that is cleared.
        TearStepDown();
        StopRoutine(animationRoutine);
        _currentStep = null;
        if (IsAtLastAction)
            EndTutorial();
        else
            advanceRoutine = StartRoutine(Advance());
    }

    private IEnumerator Advance()
    {
        yield return Pause.EndOfFrame;
        // Paused during the wait: the index is still untouched, so if it was 2, Resume starts
        // another Advance that plays action 3.
        if (!_isRunning)
            yield break;

        ClearStage();
        DoTutorialAction(_actions[++_currentStepIndex]);
    }

    private void ClearStage()
    {
        Panel?.TutorialHand.HideTutorialHand();
        Panel?.TutorialHand.HideForeshadowingBlock();
        SetBlocksFree(false);
        SetBlockInteractionState(false);
        ZIBHub.Instance.CloseActiveAdorner();
        places.CatchUp();
    }

    /// <summary>
    /// A step that fits wins. The palette actions handled here need no step, and one that adds a
    /// block without naming its type is passed over.
    /// </summary>
    private void DoTutorialAction(TutorialAction? action)
    {
        if (action is not null && TutorialSteps.For(action) is { } step)
            DoStep(step, action);
        else if (action is { Type: TutorialActionType.EmptyPalette })
            EmptyPaletteStep();
        else if (action is TutorialSingleBlockAction { Type: TutorialActionType.AddToPalette, Block.BlockType: { Length: > 0 } type })
            AddToPaletteStep(type);
        else
            PassOver(action);
    }

    private void EmptyPaletteStep()
    {
        EmptyPalette();
        // Doesn't recurse deeply in a row of such actions, because Advance first waits for the end
        // of the frame.
        AdvanceTutorialActions();
    }

    private void AddToPaletteStep(string blockType)
    {
        AddToPalette(blockType);
        AdvanceTutorialActions();
    }

    /// <summary>
    /// An unknown type is logged as an error, a missing or unfitting record as a warning. Both move
    /// on, so one bad record doesn't stop the lesson.
    /// </summary>
    private void PassOver(TutorialAction? action)
    {
        if (action is not null && !Enum.IsDefined(action.Type))
            logger.Error("[ERROR] TutorialController.DoTutorialAction unknown TutorialActionType: " + action.Type);
        else
            LogSkipped("no step fits its record.");
        AdvanceTutorialActions();
    }

    private void DoStep(TutorialStep step, TutorialAction action)
    {
        _currentStep = step;
        if (!step.LeavesHintsOpen)
            PushLockedHintsUp();
        Panel?.SetPaletteBlockEnabled(step.CoversPalette);
        // Setup must hand out a check, because none means "not set up" and TearStepDown would then
        // leave the step alone. It must not complete the step yet either, as onCompleted is only
        // heard from the next line on.
        step.Setup(this, action, out _actionCheckMethod);
        step.onCompleted += AdvanceTutorialActions;
    }

    /// <summary>Once the lesson has asked for the hints, the child may read them at any time. A step that needs the canvas rests meanwhile.</summary>
    private void HeedHints()
    {
        if (!_isRunning || _currentStep is not { LeavesHintsOpen: false } step || HintsPanel is not { DragPanel.State: var state } hints)
            return;

        // The step is still current but has no check, so it was torn down here. While the panel is
        // between Up and Down neither branch runs.
        var isResting = _actionCheckMethod is null;
        if (!isResting && state == DragDownPanel.EState.Down)
        {
            TearStepDown();
            StopRoutine(animationRoutine);
            ClearStage();
            Panel?.BlockPalette(null);
            Panel?.TutorialHand.ShowHandPressOn(hints.closeButton);
        }
        else if (isResting && state == DragDownPanel.EState.Up)
        {
            ClearStage();
            DoStep(step, _actions[_currentStepIndex]);
        }
    }

    /// <summary>
    /// May be called repeatedly, as only the first call after a DoStep does anything. The handler
    /// goes before TearDown, so a completion raised in there can't advance the tutorial.
    /// _currentStep stays, for the step to be set up again.
    /// </summary>
    private void TearStepDown()
    {
        if (_actionCheckMethod is null)
            return;

        _actionCheckMethod = null;
        _currentStep!.onCompleted -= AdvanceTutorialActions;
        _currentStep.TearDown();
    }

    private void OnBlockDraggedOntoCanvas(string blockId) => _currentStep?.OnBlockDraggedOntoCanvas(blockId);

    /// <summary>A tap on a block in the palette opens its window, through which it could be deleted or entered out of turn.</summary>
    private void OnDropZoneOpened(Vector2 center)
    {
        // Also holds during a pause, since it asks for _inProgress and not _isRunning. Steps about
        // model blocks keep the window open.
        if (_inProgress && _currentStep is not AbstractTutorialModelBlockStep)
            CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
    }
}
