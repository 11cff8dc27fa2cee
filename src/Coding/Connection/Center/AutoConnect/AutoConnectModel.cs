/*
 * Holds the hub pictures and the one timer of an auto-connect run. StartTimeout stops a running
 * timer before it starts the next, so at most one can raise TimeoutReached.
 */
using System.Collections;
using Modules.Common.Util;

namespace Modules.ConnectionCenter;

internal sealed class AutoConnectModel(IHubSpriteProvider pictures) : IAutoConnectModel
{
    private Routine? timer;

    public event Action? TimeoutReached;

    public IHubSpriteProvider HubSpriteProvider { get; set; } = pictures;

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => HubSpriteProvider = hubSpriteProvider;

    public void StartTimeout(float timeout)
    {
        CancelTimeout();
        timer = CoroutineRunner.Start(RunTimer(timeout));
    }

    public void CancelTimeout()
    {
        if (timer is not null)
            CoroutineRunner.Stop(timer);

        timer = null;
    }

    public void Dispose() => CancelTimeout();

    private IEnumerator RunTimer(float seconds)
    {
        yield return Pause.Seconds(seconds);
        // Raised from inside the routine, so a handler that calls CancelTimeout stops the very
        // routine that called it.
        TimeoutReached?.Invoke();
    }
}
