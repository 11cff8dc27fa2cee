/*
 * Works out a hub's type from its system type and number, and tests it against a list of allowed
 * types.
 */
using KivoDeviceSDK;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

internal static class IKivoDeviceExtensions
{
    /// <summary>
    /// Builds a new value at each call, so the search in IsConnectionAllowed rests on DeviceType's
    /// equality.
    /// </summary>
    public static DeviceType GetDeviceType(this IKivoDevice device) => new(device.SystemType, device.SystemDeviceNumber);

    /// <summary>An empty list allows every type.</summary>
    public static bool IsConnectionAllowed(this IKivoDevice device, IReadOnlyList<DeviceType> allowedDevices) =>
        allowedDevices.Count == 0 || allowedDevices.Contains(device.GetDeviceType());
}
