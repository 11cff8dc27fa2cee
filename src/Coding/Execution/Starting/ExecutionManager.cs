using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>The one door through which whole programs, single strips and triggers are started and stopped.</summary>
public sealed class ExecutionManager : IManager
{
    private static readonly ClassWide<ExecutionManager> Registered = new();

    private ExecutionEngine engine = null!;
    private CalibrationHandler calibrationHandler = null!;
    private PreExecutionBlocks preExecutionBlocks = new(null, null, null);

    public static ExecutionManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(ExecutionEngine)];

    /// <summary>Asked before anything starts. Without it, everything may.</summary>
    public Func<bool>? ExecutionRequestOverwriteHandle { get; set; }

    /// <summary>Whether a run is being prepared, in which nothing of the program runs yet.</summary>
    public bool IsStarting { get; private set; }

    private bool HasRootExecution => !IsStarting && engine.CurrentExecution?.HasRootScope(engine.RootScope) == true;

    /// <summary>Interrupts every strip of the program that stands at one of the blocks, because they are being taken away.</summary>
    public static void InterruptStrip(IEnumerable<ISnapBlock> blocks)
    {
        if (ExecutionEngine.Instance.RootScope.InterruptThreadsAtBlocks(blocks) > 0)
            InteractionAudioBank.Instance?.PlayNow("Interrupt");
    }

    public void Initialize(IManagerBundle bundle)
    {
        engine = bundle.GetManager<ExecutionEngine>();
        calibrationHandler = new CalibrationHandler(engine);
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    /// <summary>A project has been opened.</summary>
    public void SetupPreExecution(PProgram program) =>
        preExecutionBlocks = new PreExecutionBlocks(program.calibration, program.initialization, program.backdrops);

    public bool RequestExecutionStart() => ExecutionRequestOverwriteHandle?.Invoke() ?? true;

    /// <summary>Starts the whole program, afresh if it runs.</summary>
    public void GlobalStart()
    {
        if (RequestExecutionStart())
            PrepareRun(() => engine.RootScope.Start(parentThread: null));
    }

    /// <summary>Starts one strip, in the program that runs or else in a run of its own.</summary>
    public void StartRootExecutionThread(IInstructionBlock firstInstruction, ExecutionThread.CompletionAction? completionAction) =>
        RunInRootExecution(() => StartRootExecutionThreadInCurrentExecution(firstInstruction, completionAction, isWeak: false));

    /// <summary>Arms a trigger, or disarms it and ends the strip that it has started.</summary>
    public void ToggleTriggerThread(IInstructionBlock triggerBlock) =>
        RunInRootExecution(() => engine.CurrentExecution!.ToggleTriggerThread(triggerBlock));

    public void StartRootExecutionThreadInCurrentExecution(
        IInstructionBlock firstInstruction, ExecutionThread.CompletionAction? completionAction, bool isWeak) =>
        engine.CurrentExecution!.StartExecutionThread(
            new StripExecutionThread(firstInstruction, engine.RootScope, completionAction, parentThread: null, isWeak));

    /// <summary>Switches off everything that a program can have switched on, and ends the run. The canvas's own sounds are no part of it.</summary>
    public void GlobalStop()
    {
        AudioPlaybackEngine.Instance?.UseNoEffectsOnAllchannels();
        AudioPlaybackEngine.Instance?.StopAudioClips(static job => job.AudioPlaybackCategory != AudioPlaybackCategory.Interaction);
        UIBlockWidgetPanel.Instance?.HidePanel();
        MotorWithTachoController.Instance?.ResetMaxPower();
        engine.ClearExecution();
        engine.ResetHardware();
        IsStarting = false;
    }

    /// <summary>For whatever ends a program without the host having asked for it: the host is told.</summary>
    public void FullStop()
    {
        GlobalStop();
        engine.SignalProgramExecutionEndedFromWithin();
    }

    /// <param name="whenDone">Told whether the hardware is calibrated now.</param>
    public void Calibrate(Action<bool> whenDone) => calibrationHandler.CalibrateIfNecessary(preExecutionBlocks.Calibration, whenDone);

    /// <summary>The hardware has changed: the next start calibrates it again.</summary>
    public void ResetCalibrationState() => calibrationHandler.ResetCalibrationState();

    public void HandleProjectClosed() => calibrationHandler.ResetCalibrationStateIfUsingProjectBlocks();

    /// <summary>Makes a new run of the program current, in which nothing runs yet.</summary>
    public Execution SetNewRootExecution()
    {
        var execution = new Execution(engine.RootScope, engine.Environment, ExecutionType.Program);
        engine.SetNewExecution(execution);
        LastingSetUps.TakeBack();
        engine.RootScope.Execution = execution;
        return execution;
    }

    private void RunInRootExecution(Action start)
    {
        if (!RequestExecutionStart())
            return;

        if (HasRootExecution)
            start();
        else
            PrepareRun(start);
    }

    /// <summary>While one run is being prepared, nothing else starts.</summary>
    private void PrepareRun(Action start)
    {
        if (IsStarting)
            return;

        IsStarting = true;
        new RunPreparation(this, calibrationHandler, preExecutionBlocks, success =>
        {
            IsStarting = false;
            if (success)
                start();
        }).Begin();
    }
}
