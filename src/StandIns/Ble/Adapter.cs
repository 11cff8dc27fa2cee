/*
 * Works out the adapter's state at each Step from the phone and from whether a scan is wanted, and
 * raises an event when it differs from the last one. A wanted scan passes through NotScanning and
 * TurningOnScanning before it reaches Scanning, with at least one step for each.
 */
using Engine.Clocks;

namespace StandIns.Ble;

/// <summary>The phone's Bluetooth adapter. It reports every state that it goes through, and none twice running.</summary>
internal sealed class Adapter(Phone phone, Clock clock, EventLines events)
{
    private const double TimeToTurnOn = 0.2;

    /// <summary>
    /// Null until the first Step, so the first state is reported whatever it is.
    /// </summary>
    private AdapterState? state;
    private double scansFrom;

    /// <summary>Outlasts Bluetooth being switched off.</summary>
    public bool IsScanWanted { get; set; }

    public bool IsScanning => state == AdapterState.Scanning;

    public void Step()
    {
        var next = Next();
        if (next == state)
            return;
        // Set on entry only; Next compares against it in later steps.
        if (next == AdapterState.TurningOnScanning)
            scansFrom = clock.RealTime + TimeToTurnOn;
        state = next;
        events.ScanStateChanged(next);
    }

    private AdapterState Next()
    {
        if (!phone.HasBluetooth)
            return AdapterState.BluetoothUnavailable;
        if (!phone.CanUseBluetooth)
            return AdapterState.BluetoothDisabled;
        if (!IsScanWanted)
            return AdapterState.NotScanning;

        // Coming from no state, or from a missing or disabled Bluetooth, the adapter first reports
        // NotScanning, even if a scan is already wanted. The next step starts turning on, and the
        // first one at least 0.2 seconds later scans.
        return state switch
        {
            AdapterState.Scanning => AdapterState.Scanning,
            AdapterState.TurningOnScanning when clock.RealTime >= scansFrom => AdapterState.Scanning,
            AdapterState.TurningOnScanning or AdapterState.NotScanning => AdapterState.TurningOnScanning,
            _ => AdapterState.NotScanning,
        };
    }
}
