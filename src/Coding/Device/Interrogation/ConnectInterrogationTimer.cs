using System.Collections;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// Decides when a read-out is over: once everything is known, but not before a minimum time, since a hub announces its
/// IO devices by itself and never says that these were all. It gives up when no progress comes for too long.
/// </summary>
internal sealed class ConnectInterrogationTimer
{
    private const float MINIMUM_INTERROGATION_TIME = 3;
    private const float MAX_TIME_TO_WAIT_FOR_NEXT_PACKAGE_DURING_INTERROGATION = 2.5f;

    private static readonly ILog Logger = LogManager.GetLogger<ConnectInterrogationTimer>();

    private readonly Component routineHost;
    private readonly Func<bool> servicesAreFullyKnown;
    private readonly Action<bool> onCompletion;
    private readonly Routine globalTimer;
    private bool gotHubAlerts;
    private bool gotHubProperties;
    private bool minimumTimePassed;
    private bool done;
    private Routine? localTimer;

    /// <param name="onCompletion">Called once, with whether everything is known.</param>
    public ConnectInterrogationTimer(Component routineHost, Func<bool> servicesAreFullyKnown, Action<bool> onCompletion)
    {
        Logger.Debug("ConnectInterrogationTimer created");
        this.routineHost = routineHost;
        this.servicesAreFullyKnown = servicesAreFullyKnown;
        this.onCompletion = onCompletion;
        globalTimer = routineHost.StartRoutine(GlobalTimer());
    }

    public void GotHubAlerts()
    {
        gotHubAlerts = true;
        MajorProgressTick();
    }

    public void GotHubProperties()
    {
        gotHubProperties = true;
        MajorProgressTick();
    }

    public void MinorProgressTick() => RestartLocalTimer();

    public void MajorProgressTick()
    {
        CheckWhetherDone();
        if (!done)
            RestartLocalTimer();
    }

    public void Cancel() => AbortInterrogation("Cancelled");

    private IEnumerator GlobalTimer()
    {
        yield return Pause.Seconds(MINIMUM_INTERROGATION_TIME);
        Logger.Info("Interrogation minimum-timer triggered");
        minimumTimePassed = true;
        if (!gotHubAlerts)
            AbortInterrogation("Hub alerts missing at global timeout");
        else if (!gotHubProperties)
            AbortInterrogation("Hub properties missing at global timeout");
        else
            MajorProgressTick();
    }

    /// <summary>Where nothing has come for this long, nothing is left to wait for until the minimum time.</summary>
    private IEnumerator LocalTimer()
    {
        yield return Pause.Seconds(MAX_TIME_TO_WAIT_FOR_NEXT_PACKAGE_DURING_INTERROGATION);
        Logger.Info("Interrogation idle-timer triggered");
        minimumTimePassed = true;
        CheckWhetherDone();
        if (!done)
            AbortInterrogation("Idle timeout.");
    }

    private void RestartLocalTimer()
    {
        routineHost.StopRoutine(localTimer);
        localTimer = routineHost.StartRoutine(LocalTimer());
    }

    private void CheckWhetherDone()
    {
        if (!minimumTimePassed || !gotHubAlerts || !gotHubProperties || !servicesAreFullyKnown())
            return;
        Logger.Info("Interrogation completed.");
        TerminateInterrogation(success: true);
    }

    private void AbortInterrogation(string reason)
    {
        Logger.Warn($"Interrogation aborted: {reason}");
        TerminateInterrogation(success: false);
    }

    private void TerminateInterrogation(bool success)
    {
        if (done)
        {
            Logger.Error($"Double done! {success}");
            return;
        }

        routineHost.StopRoutine(globalTimer);
        routineHost.StopRoutine(localTimer);
        done = true;
        onCompletion(success);
    }
}
