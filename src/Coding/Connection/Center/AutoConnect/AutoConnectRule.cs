/*
 * Allows auto-connecting only if the option is on and no hub is in InterrogationFinished; an empty
 * device list counts as none.
 */
using KivoDeviceSDK;

namespace Modules.ConnectionCenter;

public sealed class AutoConnectRule(IKivoDeviceManager kivoDeviceManager, bool autoConnectWhenNoDevicesAreConnected) : IAutoConnectRule
{
    public bool ShouldAutoConnect() =>
        autoConnectWhenNoDevicesAreConnected && !Array.Exists(kivoDeviceManager.Devices, hub => hub.State == DeviceState.InterrogationFinished);
}
