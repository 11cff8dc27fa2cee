using System.Collections;
using Kivo.Logger;
using Pivra.Ble.Commands;

namespace Pivra.Ble.SelfCheck;

/// <summary>An event that must come within a time. It waits on after that, but has reported by then.</summary>
internal sealed class Expectation
{
    private static readonly ILog Logger = LogManager.GetLogger<Expectation>();

    private readonly BleCoroutineRunner runner = BleCoroutineRunner.GetDefault();
    private readonly string description;
    private readonly Func<object, bool> predicate;
    private readonly float timeout;
    private readonly Routine timeoutRoutine;

    /// <param name="timeout">In seconds.</param>
    public Expectation(string description, Func<object, bool> predicate, float timeout)
    {
        this.description = description;
        this.predicate = predicate;
        this.timeout = timeout;
        timeoutRoutine = runner.StartRoutine(ReportTimeout());
    }

    public bool IsMetBy(object args)
    {
        try
        {
            if (!predicate(args))
                return false;
        }
        catch (Exception error)
        {
            Logger.Warn($"Expectation predicate threw. description={description}", error);
            return false;
        }

        runner.StopRoutine(timeoutRoutine);
        Logger.Debug($"Expectation {description} timer stopped");
        return true;
    }

    private IEnumerator ReportTimeout()
    {
        Logger.Debug(FormattableString.Invariant($"Expectation {description} timer started ({timeout}s)"));
        yield return Pause.Seconds(timeout);
        BridgeChecker.ReportError($"Expectation timeout: {description}");
    }
}
