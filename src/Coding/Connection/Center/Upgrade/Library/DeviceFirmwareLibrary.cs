using KivoDeviceSDK;
using Pivra;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

public sealed class DeviceFirmwareLibrary(params DeviceFirmware[] firmwares) : IDeviceFirmwareLibrary
{
    private static readonly ClassWide<List<DeviceFirmware>> HandedIn = new(() => []);

    public IReadOnlyList<DeviceFirmware> Firmwares => firmwares;

    /// <summary>
    /// Adds an image to the library with which this app's centres begin. It is flashed onto every older hub of its type: hand in
    /// an image for a simulated hub only where all hubs are simulated.
    /// </summary>
    public static void HandIn(DeviceFirmware firmware) => HandedIn.Value.Add(firmware);

    public IDeviceFirmware? GetFirmware(DeviceSystemType systemType, int systemDeviceNumber) =>
        Array.Find(firmwares, firmware => (DeviceSystemType)firmware.SystemType == systemType && firmware.DeviceNumber == systemDeviceNumber);

    internal DeviceFirmwareLibrary WithHandedIn() => new([.. firmwares, .. HandedIn.Value]);
}
