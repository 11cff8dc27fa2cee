/*
 * Gives access to the one device manager through a class-wide Instance, and takes notice of state
 * changes and disconnects without acting on them.
 */
using Engine.Objects;

namespace KivoDeviceSDK;

public sealed class KivoDeviceManager : Component
{
    private static readonly Pivra.ClassWide<KivoDeviceManager> TheInstance = new();

    /// <summary>None before <c>Initialize</c>.</summary>
    public static KivoDeviceManager? Instance => TheInstance.Value;

    public void HandleDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
    }

    public void DeviceDidDisconnect(IKivoDevice device, DeviceDisconnectReason reason)
    {
    }
}
