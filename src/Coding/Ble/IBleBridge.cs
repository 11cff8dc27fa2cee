namespace Pivra.Ble;

/// <summary>The phone's Bluetooth adapter and the devices that it sees.</summary>
public interface IBleBridge
{
    /// <summary>Raised on every report of the plugin, be it the same state as before.</summary>
    event Action<AdapterScanState> AdapterScanStateChanged;

    event Action<IBleDevice> DeviceAppeared;

    event Action<IBleDevice> DeviceDisappeared;

    event Action<string?> ErrorOccurred;

    AdapterScanState AdapterScanState { get; }

    /// <summary>A new list each time, in the order in which they appeared.</summary>
    IReadOnlyList<IBleDevice> Devices { get; }

    void SetScanState(bool enabled);
}
