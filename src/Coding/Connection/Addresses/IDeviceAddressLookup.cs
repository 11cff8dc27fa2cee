using KivoDeviceSDK;

namespace Modules.Common.DeviceAddressLookup;

/// <summary>Gives hubs the small numbers by which programs know them, and keeps a number for its hub while that is away.</summary>
public interface IDeviceAddressLookup
{
    /// <summary>A hub has got an address that it didn't have.</summary>
    event Action? OnNewAddress;

    /// <summary>In the order of their addresses, connected or not.</summary>
    IEnumerable<IKivoDevice> AllKnownDevices { get; }

    /// <summary>Asks for this very object, not for its id.</summary>
    bool DeviceHasAnAddress(IKivoDevice? device);

    /// <summary>Whatever its state; none at an address that no hub has.</summary>
    IKivoDevice? GetKivoDeviceForAddress(int address);

    void RemoveDevices(IEnumerable<string> deviceIds);

    /// <summary>Replaces all addresses.</summary>
    /// <exception cref="NotSupportedException">One lies beyond the limit.</exception>
    void SetKivoDeviceOrder(IReadOnlyDictionary<int, IKivoDevice?> order);

    (bool Found, int Address) TryGetAddressForKivoDevice(IKivoDevice device);

    /// <summary>Gives it its old address, a free one, or that of a hub which isn't connected. A hub that gets none must not be connected.</summary>
    bool TryGetAddressForKivoDevice(IKivoDevice device, out int address);

    /// <summary>Only looks, by the hub's id.</summary>
    bool TryLookupDeviceAddress(IKivoDevice device, out int address);

    /// <summary>From 1 to 4. Hubs beyond it lose their addresses.</summary>
    void SetMaxAllowedDevices(int maxDevices);

    int GetMaxAllowedDevices();
}
