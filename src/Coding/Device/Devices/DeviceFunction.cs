/*
 * Names what a device can act as; the values aren't combinable flags.
 */
namespace KivoDeviceSDK;

public enum DeviceFunction
{
    CentralMode = 0,
    PeripheralMode = 1,
    IOPorts = 2,
    ActsAsRemoteController = 3,
    Unknown = 4,
}
