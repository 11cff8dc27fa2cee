/*
 * Ties a start or stop control to the hub connection, to calibration and to the running program.
 * Init subscribes to the events and OnDestroyed takes the handlers off again. Changes of device,
 * calibration and code view meet in UpdateState, which reads the conditions afresh and ends in
 * SetState. Changes of unrest go a way of their own, through lastUnrest to the subclass's
 * UpdateLight.
 */
using KivoDeviceSDK;
using Programming;

namespace Halix;

/// <summary>
/// Base of the controls that start and stop the whole program. They work while some hub is ready, or the child plays
/// without one, and no calibration runs.
/// </summary>
public abstract class BaseControl : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    public Action? onClicked;

    protected Unrest lastUnrest;

    private IKivoDeviceManager? devices;
    private bool isPressed;

    [Authored]
    public DeviceConnectionPanel? DeviceConnectionPanel { get; set; }

    [Authored]
    public Image VisualApperance { get; set; } = null!;

    [Authored]
    public Sprite OnSprite { get; set; } = null!;

    [Authored]
    public Sprite DisabledSprite { get; set; } = null!;

    /// <summary>Presses it down forwards.</summary>
    [Authored]
    public UITranslateModifier BtnPress { get; set; } = null!;

    public bool isInteractableState { get; private set; }

    /// <summary>
    /// Either flag is enough; other bits of lastUnrest don't count.
    /// </summary>
    protected bool IsRunning => (lastUnrest & (Unrest.StripRunning | Unrest.TriggersActive)) != 0;

    /// <summary>
    /// Without a device manager the count is null, and null &gt; 0 is false: no hub is ready.
    /// </summary>
    private bool IsSomeHubReady => devices?.DevicesInState(DeviceState.InterrogationFinished, includeBootLoaderDevices: false).Count > 0;

    public virtual void Init()
    {
        devices = ZIBHub.DeviceConnectionController.DeviceManager;
        devices?.OnDeviceStateUpdated += OnDeviceStateUpdated;
        ZIBHub.Instance.onCodeViewReady += OnCodeViewReady;
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack += OnCalibration;
        ZIBHub.ExecutionEngineController.onUnrestChanged += OnUnrestChanged;
        // Counts hubs only. Offline play and calibration come in with the first UpdateState.
        SetState(IsSomeHubReady);
    }

    public void SetState(bool enable)
    {
        VisualApperance.Sprite = enable ? OnSprite : DisabledSprite;
        isInteractableState = enable;
    }

    /// <summary>
    /// Calibration outweighs the rest: even with value true the control stays disabled until it is
    /// over.
    /// </summary>
    public void OnOfflineModeChanged(bool value) => SetState(!ZIBHub.ExecutionEngineEventHandler.IsCalibrating && (value || IsSomeHubReady));

    public virtual void OnPointerDown(PointerEventData eventData) => Press(isInteractableState);

    public virtual void OnPointerUp(PointerEventData eventData) => Press(false);

    public abstract void OnPointerClick(PointerEventData eventData);

    public virtual void OnCodeViewReady() => UpdateState();

    /// <summary>Shows <see cref="lastUnrest"/>.</summary>
    public abstract void UpdateLight();

    protected override void OnDestroyed()
    {
        devices?.OnDeviceStateUpdated -= OnDeviceStateUpdated;
        // The manager is kept in a field, so its handler comes off even when the hub object is
        // already gone; the others are reached only while it exists.
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady -= OnCodeViewReady;
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack -= OnCalibration;
        ZIBHub.ExecutionEngineController.onUnrestChanged -= OnUnrestChanged;
    }

    private void UpdateState() => OnOfflineModeChanged(Prefs.GetOfflineMode() || DeviceConnectionPanel is { IsOffline: true });

    /// <summary>Which hub it is doesn't matter: in a classroom other children's come and go.</summary>
    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState) => UpdateState();

    private void OnCalibration(bool state) => UpdateState();

    private void OnUnrestChanged(Unrest unrest)
    {
        lastUnrest = unrest;
        UpdateLight();
    }

    /// <summary>What is down comes up again, also when the hub was lost meanwhile.</summary>
    private void Press(bool isDown)
    {
        // A press on a disabled control arrives as false while isPressed is false, so neither it
        // nor its release moves the button.
        if (isDown == isPressed)
            return;

        isPressed = isDown;
        BtnPress.Reset(isReverse: !isDown);
        BtnPress.Go(reverse: !isDown, isImmediate: false);
    }
}
