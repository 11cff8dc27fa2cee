/*
 * Ties one hub to its row in the overview: the hub's events refresh the view, and the view's
 * clicks and new names go to listeners or to the hub. Either side can be exchanged, the hub by
 * Link and the view by SetDeviceView. The address, its visibility and the picture are kept here,
 * so that a new view can be given them. While there is no view, updates do nothing. Dispose only
 * stops listening to the hub; RemoveView is what destroys the view.
 */
using KivoDeviceSDK;
using Modules.Common.Lists;

namespace Modules.ConnectionCenter.Internal;

internal sealed class DeviceLink : IDeviceLink
{
    private IDeviceView? deviceView;
    /// <summary>
    /// Counts from 0, and is null while the hub has no address.
    /// </summary>
    private int? slot;
    private bool showAddress;
    private Sprite? deviceSprite;

    public DeviceLink(IKivoDevice device, IDeviceView view)
    {
        // Must be set before Link, which first stops listening to the current Device. Removing
        // handlers that were never added does nothing.
        Device = device;
        Link(device);
        SetDeviceView(view);
    }

    public event Action? OnConnectClicked;

    public event Action? OnDisconnectClicked;

    public IKivoDevice Device { get; private set; }

    public int Address => slot ?? throw new InvalidOperationException($"{Device.DeviceName} has no address: ask HasAddress first.");

    public IDraggableView? View => deviceView?.GetDraggableView();

    public void SetDeviceView(IDeviceView view)
    {
        // Without this, setting the same view again would destroy it and go on using it.
        if (view == deviceView)
            return;

        RemoveView();
        deviceView = view;
        view.OnClicked += () => OnConnectClicked?.Invoke();
        view.OnDisconnectClicked += () => OnDisconnectClicked?.Invoke();
        view.OnUserUpdatedDeviceName += Rename;
        // A new view knows nothing yet, so it gets the kept picture and address and then the hub's
        // present state.
        SetDeviceSprite(deviceSprite);
        SetAddress(slot);
        UpdateView();
    }

    public void RemoveView()
    {
        deviceView?.Destroy();
        deviceView = null;
    }

    public void SetAddress(int? address)
    {
        slot = address;
        // The view counts from 1: slot 0 is shown as 1. Null plus one stays null, so a missing
        // address reaches the view as null.
        deviceView?.UpdateIndex(address + 1);
        deviceView?.ShowIndex(showAddress);
    }

    public bool HasAddress() => slot.HasValue;

    public void ShowAddress(bool show)
    {
        showAddress = show;
        SetAddress(slot);
    }

    /// <summary>
    /// The override shows a state that the hub doesn't report, and lasts until the next update. A
    /// battery level of 55 is passed as 0.55.
    /// </summary>
    public void UpdateView(DeviceState? stateOverride = null) =>
        deviceView?.UpdateView(Device.DeviceName ?? "", stateOverride ?? Device.State, Device.BatteryLevel / 100f, Device.IsAlertHigh(HubAlertType.LowVoltage));

    public void SetDeviceSprite(Sprite? sprite)
    {
        deviceSprite = sprite;
        deviceView?.SetSprite(sprite);
    }

    public void Link(IKivoDevice device)
    {
        // Comes before Device changes, or the former hub would keep on calling this link.
        StopListening();
        Device = device;
        device.OnAlertStateUpdated += OnAlert;
        device.OnDeviceStateUpdated += OnState;
        device.OnBatteryLevelPercentageUpdated += OnBattery;
        device.OnButtonStateUpdated += OnButton;
        device.OnNameUpdated += OnName;
    }

    public void TeaseDisconnect() => deviceView?.TeaseDisconnect();

    public void Dispose() => StopListening();

    private void StopListening()
    {
        Device.OnNameUpdated -= OnName;
        Device.OnButtonStateUpdated -= OnButton;
        Device.OnBatteryLevelPercentageUpdated -= OnBattery;
        Device.OnDeviceStateUpdated -= OnState;
        Device.OnAlertStateUpdated -= OnAlert;
    }

    /// <summary>A hub keeps its name when it is given none, or has gone meanwhile. A boot loader can't take one.</summary>
    private void Rename(string name)
    {
        if (name.Length > 0 && Device is { State: DeviceState.InterrogationFinished, IsBootLoader: false })
            Device.UpdateDeviceName(name);

        // Also runs when the name was refused, so that the row shows the hub's own name again and
        // not what was typed.
        UpdateView();
    }

    private void OnAlert(IKivoDevice hub, HubAlertType alert, bool isHigh) => UpdateView();

    private void OnState(IKivoDevice hub, DeviceState old, DeviceState now) => UpdateView();

    private void OnBattery(IKivoDevice hub, int percent) => UpdateView();

    private void OnName(IKivoDevice hub, string name) => deviceView?.UpdateName(name);

    private void OnButton(IKivoDevice hub, bool isPressed)
    {
        deviceView?.SetPressedState(isPressed);
        // Letting go redraws the whole row from the hub's present state, while a press only
        // changes the pressed look.
        if (!isPressed)
            UpdateView();
    }
}
