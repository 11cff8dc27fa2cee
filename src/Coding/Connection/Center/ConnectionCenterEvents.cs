using KivoDeviceSDK;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

public abstract record ConnectionCenterEvent;

public sealed record ViewOpenedEvent(Type Presenter) : ConnectionCenterEvent;

/// <summary>A view was hidden by a presenter that stays active. One that goes with its presenter isn't told.</summary>
public sealed record ViewClosedEvent(Type Presenter) : ConnectionCenterEvent;

public sealed record ScanningStartedEvent : ConnectionCenterEvent;

public sealed record ScanningStoppedEvent : ConnectionCenterEvent;

public sealed record FailedToFindADeviceEvent : ConnectionCenterEvent;

public sealed record ConnectingEvent(DeviceType DeviceType) : ConnectionCenterEvent;

public sealed record ConnectedEvent(DeviceType DeviceType) : ConnectionCenterEvent;

/// <param name="DeviceType">None when there was no hub to connect.</param>
public sealed record FailedToConnectEvent(DeviceType? DeviceType) : ConnectionCenterEvent;

public sealed record DisconnectedEvent(IKivoDevice KivoDevice, bool DidDeviceLoseConnection) : ConnectionCenterEvent;

public sealed record FirmwareUpgradeStartedEvent(DeviceType DeviceType) : ConnectionCenterEvent;

public sealed record FirmwareUpgradeCompletedEvent(bool DidFirmwareUpgradeSucceed) : ConnectionCenterEvent;

/// <summary>The centre itself never raises it.</summary>
public sealed record DeviceFoundEvent(DeviceType DeviceType) : ConnectionCenterEvent;

/// <summary>The centre itself never raises it.</summary>
public sealed record FailedToAllowAllPermissions : ConnectionCenterEvent;
