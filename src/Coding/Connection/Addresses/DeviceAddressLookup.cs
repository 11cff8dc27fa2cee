using Kivo.Logger;
using KivoDeviceSDK;

namespace Modules.Common.DeviceAddressLookup;

internal sealed class DeviceAddressLookup : IDeviceAddressLookup
{
    private const int HardMaxAddressLimit = 4;
    private const int DefaultAddressLimit = 1;
    private const int NoAddress = -1;

    private static readonly ILog Logger = LogManager.GetLogger<DeviceAddressLookup>();

    private IKivoDevice?[] slots = [];

    public DeviceAddressLookup(int maxDevices = DefaultAddressLimit) => SetMaxAllowedDevices(maxDevices);

    public event Action? OnNewAddress;

    public IEnumerable<IKivoDevice> AllKnownDevices => [.. slots.OfType<IKivoDevice>()];

    public bool DeviceHasAnAddress(IKivoDevice? device) => device is not null && Array.Exists(slots, known => ReferenceEquals(known, device));

    public IKivoDevice? GetKivoDeviceForAddress(int address) => address >= 0 && address < slots.Length ? slots[address] : null;

    public void RemoveDevices(IEnumerable<string> deviceIds)
    {
        Logger.Debug("Removing devices from lookup:");
        foreach (var address in deviceIds.Select(AddressOf).Where(address => address != NoAddress))
        {
            Logger.Debug($"{slots[address]!.DeviceName}");
            slots[address] = null;
        }
    }

    public void SetKivoDeviceOrder(IReadOnlyDictionary<int, IKivoDevice?> order)
    {
        if (order.Keys.Any(address => address >= slots.Length))
            throw new NotSupportedException($"Address {order.Keys.Max()} beyond max assignable address: {slots.Length - 1}.");

        slots = [.. slots.Select((_, address) => order.GetValueOrDefault(address))];
        Logger.Debug("New order of devices: " + string.Join(", ", slots.Select(device => device?.DeviceName ?? "none")));
    }

    public (bool Found, int Address) TryGetAddressForKivoDevice(IKivoDevice device) => (TryGetAddressForKivoDevice(device, out var address), address);

    public bool TryGetAddressForKivoDevice(IKivoDevice device, out int address)
    {
        if (device.State == DeviceState.DisconnectedNotAdvertising)
        {
            Logger.Debug(device.DeviceName + ": Will not assign an address to a device which is disconnectedNotAdvertising");
            address = NoAddress;
            return false;
        }

        if (TryLookupDeviceAddress(device, out address))
        {
            Logger.Debug($"{device.DeviceName}: Already has address: {address}");
            slots[address] = device;
            return true;
        }

        address = FindRoomFor(device);
        if (address == NoAddress)
            return false;

        slots[address] = device;
        OnNewAddress?.Invoke();
        return true;
    }

    public bool TryLookupDeviceAddress(IKivoDevice device, out int address) => (address = AddressOf(device.DeviceID)) != NoAddress;

    public void SetMaxAllowedDevices(int maxDevices)
    {
        var limit = Math.Clamp(maxDevices, 1, HardMaxAddressLimit);
        if (limit != maxDevices)
            Logger.Warn($"DeviceAddressLookup constructed with {maxDevices}. Clamped to {limit}");
        Array.Resize(ref slots, limit);
    }

    public int GetMaxAllowedDevices() => slots.Length;

    private int AddressOf(string deviceId) => Array.FindIndex(slots, known => known?.DeviceID == deviceId);

    private int FindRoomFor(IKivoDevice device)
    {
        if (Array.IndexOf(slots, null) is var empty and not NoAddress)
        {
            Logger.Debug($"{device.DeviceName}: Got address from an empty slot: {empty}");
            return empty;
        }

        Logger.Debug("All address slots are occupied, will see if one can be released");
        var left = Array.FindLastIndex(slots, known => known!.State is DeviceState.DisconnectedAdvertising or DeviceState.DisconnectedNotAdvertising);
        Logger.Debug(left == NoAddress
            ? "All slots are occupied and connected, cannot supply an address for " + device.DeviceName
            : $"{device.DeviceName} is taking the place from {slots[left]!.DeviceName} at address {left}");
        return left;
    }
}
