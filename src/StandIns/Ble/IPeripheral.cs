using Bluetooth;

namespace StandIns.Ble;

/// <summary>A device that the phone's radio can hear and connect to.</summary>
public interface IPeripheral
{
    /// <summary>Its address; the same for as long as it exists.</summary>
    string Id { get; }

    RadioFaults Radio { get; }

    /// <summary>For as long as it is, packets for it wait in the phone.</summary>
    bool IsBusy { get; }

    /// <returns>What it calls out, or null while it is silent: switched off, restarting or connected.</returns>
    Advertisement? Advertise();

    void Connected(ILink link);

    void Disconnected();

    /// <returns>False when it has no such characteristic.</returns>
    bool Receive(string service, string characteristic, ReadOnlySpan<byte> data);

    /// <param name="seconds">The time since the last call.</param>
    void Advance(double seconds);
}
