/*
 * Connects hubs, switches them off and waits for them to restart, by giving the device manager a
 * command and then polling until a condition holds or the patience runs out. Await starts Poll as
 * a coroutine, and Poll gives the answer. Connection requests are also kept in a list, so that the
 * manager's events can fail them before the time-out. Disposal ends the polls without an answer.
 */
using System.Collections;
using KivoDeviceSDK;
using Modules.Common.Util;

namespace Modules.ConnectionCenter;

internal sealed class ConnectionHandler : IConnectionHandler
{
    /// <summary>
    /// Poll adds this up once a round, so the time-out counts pauses and not the clock: a patience
    /// of 20 seconds makes about 200 rounds.
    /// </summary>
    private const float PollSeconds = 0.1f;

    private readonly IKivoDeviceManager kivoDeviceManager;
    private readonly List<Request> connectionsInProgress = [];
    private float patience = 20;
    private bool isDisposed;

    public ConnectionHandler(IKivoDeviceManager kivoDeviceManager)
    {
        this.kivoDeviceManager = kivoDeviceManager;
        kivoDeviceManager.OnDeviceDisconnected += OnDeviceDisconnected;
        kivoDeviceManager.OnDeviceStateUpdated += OnDeviceStateUpdated;
    }

    public void RequestConnectToDevice(IKivoDevice device, Action<bool>? onComplete)
    {
        // The request leaves the list before onComplete is called, so that the callback can ask
        // for the same hub again without having its new request removed.
        var request = new Request(device, isConnected =>
        {
            connectionsInProgress.RemoveAll(other => other.Device.DeviceID == device.DeviceID);
            onComplete?.Invoke(isConnected);
        });
        connectionsInProgress.Add(request);

        // Connecting starts only from advertising. A hub that has been read out is answered true
        // at once, and one in another state, such as halfway through connecting, false.
        if (device.State != DeviceState.DisconnectedAdvertising)
        {
            request.Complete(device.State == DeviceState.InterrogationFinished);
            return;
        }

        kivoDeviceManager.ConnectToDevice(device);
        // ConnectToDevice may raise an event that cancels the request before it returns. The
        // request is then out of the list, and a poll would answer it a second time.
        if (connectionsInProgress.Contains(request))
            request.Routine = Await(() => device.State == DeviceState.InterrogationFinished, request.Complete);
    }

    public void RequestDisconnectFromDevice(IKivoDevice device, Action<bool>? onComplete)
    {
        if (device.State != DeviceState.InterrogationFinished)
        {
            onComplete?.Invoke(false);
            return;
        }

        // A boot loader is disconnected, while other hubs are asked to switch off. Either way the
        // hub counts as gone when its id is no longer among the connected ones.
        if (device.IsBootLoader)
            kivoDeviceManager.DisconnectDevice(device);
        else
            kivoDeviceManager.RequestDeviceToSwitchOff(device);

        Await(() => !kivoDeviceManager.DevicesConnected(true).Exists(other => other.DeviceID == device.DeviceID), onComplete);
    }

    public void AwaitRestartedDevice(IKivoDevice device, Action<IKivoDevice?> onComplete)
    {
        // Taken before the wait: a hub that is read out but still has this info hasn't restarted
        // yet.
        var infoBefore = device.DeviceInfo;
        Await(() => Find() is not null, isBack => onComplete(isBack ? Find() : null));

        // Searches by id, so the hub may come back as another object. It runs again for the
        // answer, to hand over the hub as it is then.
        IKivoDevice? Find() => Array.Find(kivoDeviceManager.Devices, hub => hub.DeviceID == device.DeviceID && !hub.IsBootLoader && IsBack(hub));

        // An update that has begun in the boot loader ends without reconnecting its hub, which then only calls.
        bool IsBack(IKivoDevice hub) => hub.State == DeviceState.InterrogationFinished
            ? hub.DeviceInfo != infoBefore
            : hub.State == DeviceState.DisconnectedAdvertising && kivoDeviceManager.FlashState == DeviceFlashState.Idle;
    }

    public void SetTimeout(float timeout) => patience = timeout;

    public void Dispose()
    {
        isDisposed = true;
        connectionsInProgress.Clear();
        kivoDeviceManager.OnDeviceDisconnected -= OnDeviceDisconnected;
        kivoDeviceManager.OnDeviceStateUpdated -= OnDeviceStateUpdated;
    }

    private Routine Await(Func<bool> condition, Action<bool>? answer) => CoroutineRunner.Start(Poll(condition, answer));

    private IEnumerator Poll(Func<bool> condition, Action<bool>? answer)
    {
        var pause = Pause.Seconds(PollSeconds);
        for (var spent = 0f; !isDisposed; spent += PollSeconds)
        {
            // The time-out is tested first, so a condition that comes true too late still answers
            // false. With a patience of 0.25 it looks at 0, 0.1 and 0.2, and gives up at 0.3.
            if (spent > patience || condition())
            {
                answer?.Invoke(spent <= patience);
                yield break;
            }

            yield return pause;
        }
    }

    private void OnDeviceDisconnected(IKivoDevice device, DeviceDisconnectReason reason) => CancelConnectionInProgress(device);

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState old, DeviceState now)
    {
        if (now is DeviceState.DisconnectedAdvertising or DeviceState.DisconnectedNotAdvertising)
            CancelConnectionInProgress(device);
    }

    private void CancelConnectionInProgress(IKivoDevice device)
    {
        if (connectionsInProgress.Find(request => request.Device.DeviceID == device.DeviceID) is not { } first)
            return;

        // The poll is stopped before the answer is given, or it would answer again later.
        CoroutineRunner.Stop(first.Routine);
        first.Complete(false);
    }

    private sealed record Request(IKivoDevice Device, Action<bool> Complete)
    {
        public Routine? Routine { get; set; }
    }
}
