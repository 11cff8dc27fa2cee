using KivoDeviceSDK;

namespace Halix;

/// <summary>Shows how things stand with the child's own hub, and marks the start and stop controls to match.</summary>
public sealed class UIConnectionIndicator : UiComponent
{
    private IKivoDeviceManager? devices;

    public enum Status
    {
        NotConnected,
        Connecting,
        Connected,
        Failed,
        Offline,
    }

    /// <summary>One image for all pictures of the hub: it keeps the last until the next is read, where a second image would be empty.</summary>
    [Authored]
    public IndicatorSymbol Hub { get; set; } = null!;

    [Authored]
    public Sprite Awake { get; set; } = null!;

    /// <summary>For a hub that was lost, and for a program that runs without one.</summary>
    [Authored]
    public Sprite Lost { get; set; } = null!;

    [Authored]
    public Sprite Asleep { get; set; } = null!;

    [Authored]
    public IndicatorSymbol PlayButton { get; set; } = null!;

    [Authored]
    public IndicatorSymbol StopButton { get; set; } = null!;

    [Authored]
    public UIMaterialPropertyModifier FailedModifier { get; set; } = null!;

    [Authored]
    public UIImageColorModifier FailedColorModifier { get; set; } = null!;

    [Authored]
    public UIImageColorModifier OfflineColorModifier { get; set; } = null!;

    public Status Shown { get; private set; }

    /// <summary>Whether a change is that of a hub which is, or just was, connecting or connected. Other children's only come and go.</summary>
    public static bool IsOfOwnHub(DeviceState oldState, DeviceState newState) =>
        oldState != newState && (oldState >= DeviceState.Connecting || newState >= DeviceState.Connecting);

    public void Init()
    {
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += OnCodeExecution;
        devices = ZIBHub.DeviceConnectionController.DeviceManager;
        devices?.OnDeviceStateUpdated += OnDeviceStateUpdated;
        devices?.OnDeviceDisconnected += OnDeviceDisconnected;
        Draw(ZIBHub.DeviceConnectionController.IsConnected ? Status.Connected : Status.NotConnected);
    }

    protected override void OnDestroyed()
    {
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack -= OnCodeExecution;
        devices?.OnDeviceStateUpdated -= OnDeviceStateUpdated;
        devices?.OnDeviceDisconnected -= OnDeviceDisconnected;
        if (Shown == Status.Connecting)
            AudioManager.Instance?.StopSfx(fade: true);
    }

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        if (!IsOfOwnHub(oldState, newState))
            return;

        var status = newState switch
        {
            DeviceState.InterrogationFinished => Status.Connected,
            DeviceState.Connecting or DeviceState.Interrogating => Status.Connecting,
            _ => Status.NotConnected,
        };

        // In the middle of an update there is nothing to cheer.
        if (status != Shown && !device.IsBootLoader)
            Sound(status);
        Draw(status);
    }

    /// <summary>It calls for as long as the hub takes to connect.</summary>
    private static void Sound(Status status)
    {
        AudioManager.Instance?.StopSfx(fade: true);
        if (status is Status.Connecting or Status.Connected)
            AudioManager.Instance?.PlaySfx(status == Status.Connected ? EAudioClip.HardwareConnected : EAudioClip.HardwareWaitConnect);
    }

    /// <summary>Comes after the change of state, and so has the last word.</summary>
    private void OnDeviceDisconnected(IKivoDevice device, DeviceDisconnectReason reason)
    {
        if (reason != DeviceDisconnectReason.Closed)
            Draw(Status.Failed);
    }

    private void OnCodeExecution(bool isExecuting)
    {
        if (isExecuting && Prefs.GetOfflineMode())
            Draw(Status.Offline);
    }

    private void Draw(Status status)
    {
        Shown = status;
        UIModifier[] trouble = [FailedModifier, status == Status.Offline ? OfflineColorModifier : FailedColorModifier];
        UIModifier[] allTrouble = [FailedModifier, FailedColorModifier, OfflineColorModifier];
        allTrouble.ResetModifiers(reverse: false);

        var (hasHub, isLost) = (status is Status.Connected or Status.Connecting, status is Status.Failed or Status.Offline);
        var life = status == Status.Connected ? 1 : 0;
        Hub.Image.Sprite = hasHub ? Awake : isLost ? Lost : Asleep;
        Hub.Draw(isShown: true, isLost ? 1 : life);
        PlayButton.Draw(hasHub, life);
        StopButton.Draw(status == Status.Connecting, life);

        UIModifier[] playing = status == Status.Connecting ? [.. Hub.Pulses, .. PlayButton.Pulses, .. StopButton.Pulses] : isLost ? trouble : [];
        playing.PlayModifiers(reverse: false, immediate: false);
    }
}
