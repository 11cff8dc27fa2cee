/*
 * Carries out what the centre does on entering a state. FollowStates hooks these methods to the
 * state machine, and they or their callbacks answer with the command for the next step.
 * currentTargetDevice carries the hub between them: the overview, the search or a finished
 * connection attempt sets it, and connecting, the firmware steps and the failure handling read it.
 * So it has to be set before MoveNext is called.
 */
using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

public sealed partial class ConnectionCenter
{
    private IKivoDevice? currentTargetDevice;

    private void FollowStates()
    {
        stateMachine.ScanEntered += _ => Scan();
        stateMachine.PermissionPrimingEntered += _ => GetPresenter<IPermissionPrimingPresenter>().Prime(accessHandler, stateMachine.MoveNext);
        stateMachine.ConnectingEntered += OnConnecting;
        stateMachine.ConnectedEntered += _ => OnConnected();
        stateMachine.PreFirmwareUpgradeCheckEntered += _ => GetPresenter<IPreFirmwareUpgradeCheckPresenter>().Check(currentTargetDevice!, stateMachine.MoveNext);
        stateMachine.FirmwareUpgradeEntered += _ => Upgrade(currentTargetDevice!);
        stateMachine.FailedEntered += _ => OnFailed();
        stateMachine.ScanExited += _ => Raise(new ScanningStoppedEvent());
    }

    private void Scan()
    {
        Raise(new ScanningStartedEvent());
        var autoConnect = GetPresenter<IAutoConnectPresenter>();
        // A search that still counts as running isn't started a second time.
        if (autoConnect.IsAutoConnectRunning)
            return;

        if (!AutoConnectRule.ShouldAutoConnect())
        {
            Overview.Activate(DeviceManager, AllowedDevices);
            return;
        }

        autoConnect.AutoConnect(DeviceManager, AllowedDevices, command =>
        {
            // The overview may be open too, and have been quicker.
            if (CurrentState != State.Scan)
                return;

            // Null after a time-out, so a later attempt can't pick up the hub of an earlier one.
            currentTargetDevice = command == Command.Stop ? null : autoConnect.FoundDevice;
            if (command == Command.Stop)
                Raise(new FailedToFindADeviceEvent());

            stateMachine.MoveNext(command);
        });
    }

    private void OnConnecting(State from)
    {
        if (from != State.FirmwareUpgrade)
        {
            // With no target ChooseHub picks one; if that finds none either, the attempt ends as
            // failed.
            Connect(currentTargetDevice ?? ChooseHub());
            return;
        }

        // The hub restarts, and comes back as another object.
        var upgraded = currentTargetDevice!;
        ConnectionHandler.AwaitRestartedDevice(upgraded, restarted =>
        {
            if (restarted is null)
                EndConnecting(upgraded, isConnected: false);
            else
                Connect(restarted);
        });
    }

    /// <summary>
    /// Prefers an allowed hub that is advertising, boot loaders included; failing that, the first
    /// one already connected, whatever its type. Null if there is neither.
    /// </summary>
    private IKivoDevice? ChooseHub() =>
        DeviceManager.DevicesInState(DeviceState.DisconnectedAdvertising, includeBootLoaderDevices: true).Find(hub => hub.IsConnectionAllowed(AllowedDevices))
        ?? DeviceManager.DevicesInState(DeviceState.InterrogationFinished, includeBootLoaderDevices: true).FirstOrDefault();

    private void Connect(IKivoDevice? hub) => RequestConnectToDevice(hub, isConnected => EndConnecting(hub, isConnected));

    private void RequestConnectToDevice(IKivoDevice? device, Action<bool> onCompleted)
    {
        // Fails at once, without a ConnectingEvent, for no hub or one whose address isn't known.
        if (device is null || !deviceAddressLookup.TryGetAddressForKivoDevice(device, out _))
        {
            onCompleted(false);
            return;
        }

        Raise(new ConnectingEvent(device.GetDeviceType()));
        ConnectionHandler.RequestConnectToDevice(device, isConnected =>
        {
            // Set before onCompleted, as OnConnected and OnFailed read it; a hub from ChooseHub or
            // one that has restarted isn't the target until here.
            currentTargetDevice = device;
            onCompleted(isConnected);
        });
    }

    private void EndConnecting(IKivoDevice? hub, bool isConnected)
    {
        // A null hub can only have failed, hence the ! on one side and the ? on the other.
        Raise(isConnected ? new ConnectedEvent(hub!.GetDeviceType()) : new FailedToConnectEvent(hub?.GetDeviceType()));
        stateMachine.MoveNext(isConnected ? Command.ConnectSucceeded : Command.ConnectFailed);
    }

    private void OnConnected()
    {
        // The firmware check comes first. Without an upgrade, an open overview or the auto-connect
        // rule leads back to Start; else the centre stops.
        if (GetPresenter<IFirmwareUpgradePresenter>().ShouldUpgradeFirmware(currentTargetDevice))
            stateMachine.MoveNext(Command.CheckDeviceReadiness);
        else
            stateMachine.MoveNext(AutoConnectRule.ShouldAutoConnect() || Overview.IsShowing() ? Command.Start : Command.Stop);
    }

    private void Upgrade(IKivoDevice hub)
    {
        Raise(new FirmwareUpgradeStartedEvent(hub.GetDeviceType()));
        GetPresenter<IFirmwareUpgradePresenter>().StartFirmwareUpgrade(hub, command =>
        {
            Raise(new FirmwareUpgradeCompletedEvent(command == Command.FirmwareUpgradeSucceeded));
            stateMachine.MoveNext(command);
        });
    }

    private void OnFailed()
    {
        // An upgrade that broke off leaves the hub in its boot loader, as another object: a tap on its row must reach that one.
        if (currentTargetDevice is { } target)
            Overview.OverrideState(Array.Find(DeviceManager.Devices, hub => hub.DeviceID == target.DeviceID) ?? target, DeviceState.DisconnectedNotAdvertising);

        stateMachine.MoveNext(Overview.IsShowing() ? Command.Start : Command.Stop);
    }
}
