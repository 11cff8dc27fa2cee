/*
 * Takes calibration, initialization and backdrops in that order, each starting only when the one
 * before has reported success through a callback. Begin nests the steps: GoOn turns the result of
 * a step into the next step or a failed end, and Try turns an exception into a failed end. However
 * many of these paths reach End, whenOver hears one result at most.
 */
using Kivo.Logger;

namespace Programming;

/// <summary>
/// All that must have happened before strips may start in a new run: calibration, initialization, backdrops. It can take
/// many frames. Whatever fails or is interrupted on the way ends it.
/// </summary>
internal sealed class RunPreparation(ExecutionManager manager, CalibrationHandler calibrationHandler, PreExecutionBlocks blocks, Action<bool> whenOver)
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionManager>();

    private bool isOver;

    public void Begin() => Try(() => calibrationHandler.CalibrateIfNecessary(blocks.Calibration, GoOn(() =>
    {
        // Initialize and StartBackdrops start their threads in the current execution, so the new
        // one must be set before them.
        manager.SetNewRootExecution();
        Initialize(GoOn(() =>
        {
            StartBackdrops();
            End(true);
        }));
    })));

    private void Initialize(Action<bool> whenDone)
    {
        // Only null skips this step. An empty list still runs a strip that holds the Start block
        // alone.
        if (blocks.Initialization is null)
        {
            Logger.Debug("Skipping initialization sequence");
            whenDone(true);
            return;
        }

        Logger.Debug($"Building initialization sequence ({blocks.Initialization.Count} steps)");
        if (HeadlessExecution.BuildSequence(HeadlessExecution.BuildPSequence(blocks.Initialization)) is not { } firstInstruction)
        {
            Logger.Warn("Building initialization sequence failed.");
            whenDone(false);
            return;
        }

        // The thread reports whether it was interrupted and whenDone wants success, hence the
        // negation: an interrupted initialization ends the preparation.
        manager.StartRootExecutionThreadInCurrentExecution(firstInstruction, isWeak: false, completionAction: isInterrupted =>
        {
            Logger.Debug($"Initialization done: {!isInterrupted}");
            whenDone(!isInterrupted);
        });
    }

    private void StartBackdrops()
    {
        foreach (var typeName in blocks.Backdrops ?? [])
        {
            if (HeadlessExecution.BuildSequence(HeadlessExecution.BuildPSequence([typeName])) is { } firstInstruction)
            {
                // Weak, so that a backdrop doesn't keep the run alive once the program has ended.
                // One that can't be built costs a warning only.
                manager.StartRootExecutionThreadInCurrentExecution(firstInstruction, completionAction: null, isWeak: true);
                Logger.Debug("Backdrop started: " + typeName);
            }
            else
            {
                Logger.Warn($"Building backdrop sequence for '{typeName}' failed.");
            }
        }
    }

    /// <summary>Takes the result of one step, and either follows it with the next or ends the preparation.</summary>
    private Action<bool> GoOn(Action nextStep) => success =>
    {
        // This may be called frames later, when the Try in Begin has long returned, so the next
        // step needs its own.
        if (success)
            Try(nextStep);
        else
            End(false);
    };

    private void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Logger.Error("The program can't start", error);
            End(false);
        }
    }

    private void End(bool success)
    {
        if (isOver)
            return;

        // Set before the call: if whenOver throws into a Try, the End(false) there does nothing.
        isOver = true;
        whenOver(success);
    }
}
