using KivoDeviceSDK;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

/// <summary>The list of hubs. It keeps the address book in the order of its rows, and leaves connecting to its owner.</summary>
internal interface IDeviceOverviewPresenter : IConnectionCenterPresenter, IHubSpriteConsumer
{
    event Action<IKivoDevice>? RequestConnectToDevice;

    event Action<IKivoDevice>? RequestDisconnectFromDevice;

    /// <summary>To be answered with all hubs that the list shall begin with.</summary>
    event Action<Action<IReadOnlyCollection<IKivoDevice>>?>? RequestKnownDevices;

    /// <summary>Opens the list, and scans for as long as it is open.</summary>
    void Activate(IKivoDeviceManager kivoDeviceManager, IReadOnlyList<DeviceType> allowedDevices);

    /// <summary>Shows the hub in this state until its real one changes.</summary>
    void OverrideState(IKivoDevice device, DeviceState overrideState);
}
