using Kivo.Logger;

namespace Programming;

/// <summary>Remembers which calibration has run last, so that none is repeated without need.</summary>
internal sealed class CalibrationHandler(ExecutionEngine engine)
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionManager>();

    private CalibrationDescription? currentCalibration;

    /// <summary>An empty calibration runs too, once.</summary>
    /// <param name="calibrationSequence">The type names of its blocks.</param>
    /// <param name="whenDone">Told whether the hardware is calibrated now.</param>
    public void CalibrateIfNecessary(IReadOnlyList<string>? calibrationSequence, Action<bool> whenDone)
    {
        calibrationSequence ??= [];
        var description = new CalibrationDescription(calibrationSequence);
        if (CalibrationDescription.Equals(description, currentCalibration))
        {
            Logger.Info("No calibration necessary; is already up-to-date.");
            whenDone(true);
            return;
        }

        if (engine.CurrentExecution is { HasAnyActivities: true })
        {
            Logger.Warn("Cannot calibrate - an execution is in progress");
            whenDone(false);
            return;
        }

        if (engine.CurrentExecution is not null)
            engine.ClearExecution();

        Logger.Info($"Running calibration: {calibrationSequence.Count} steps");
        HeadlessExecution.ExecuteHeadlessly(ExecutionType.Calibration, calibrationSequence, success =>
        {
            currentCalibration = success ? description : null;
            whenDone(success);
        });
    }

    public void ResetCalibrationState() => currentCalibration = null;

    public void ResetCalibrationStateIfUsingProjectBlocks()
    {
        if (currentCalibration is { ContainsProjectBlocks: true })
            ResetCalibrationState();
    }
}
