using Modules.Common.Mvp;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

public interface IConnectionCenterConfiguration
{
    void SetFirmwareLibrary(IDeviceFirmwareLibrary library);

    /// <summary>An empty list allows every type.</summary>
    void SetDevicesAllowed(IReadOnlyList<DeviceType> allowedDevices);

    void SetAutoConnectRule(IAutoConnectRule rule);

    void SetHeadLessAutoConnect(bool isHeadLess);

    void SetShouldUpgradeFirmware(bool shouldUpgradeFirmware);

    /// <exception cref="ArgumentOutOfRangeException">One makes no view of the centre. Those before it have been taken.</exception>
    void SetViewFactories(IEnumerable<IViewFactory<IConnectionCenterView>?> viewFactories);

    /// <summary>Reaches only the presenters that have been made so far.</summary>
    void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider);

    /// <summary>Disconnects all hubs first.</summary>
    void SetMaxDevices(int maxDevices);

    /// <summary>Seconds for which it looks for a hub, and waits for one to connect or disconnect.</summary>
    void SetGeneralTimeout(float timeout);
}
