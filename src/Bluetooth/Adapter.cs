namespace Bluetooth;

/// <summary>The adapter as the app knows it. It reports every state that it goes through, and none twice running.</summary>
internal sealed class Adapter(IRadio radio, EventLines events)
{
    private AdapterState? state;

    /// <summary>Outlasts Bluetooth being switched off.</summary>
    public bool IsScanWanted { get; set; }

    public bool IsScanning => state == AdapterState.Scanning;

    public void Step(GattFilter filter)
    {
        if (radio.State == RadioState.Unknown)
            return;

        var next = Next();
        radio.KeepListening(next is AdapterState.TurningOnScanning or AdapterState.Scanning, filter);
        if (next == state)
            return;

        state = next;
        events.ScanStateChanged(next);
    }

    private AdapterState Next()
    {
        if (radio.State == RadioState.Missing)
            return AdapterState.BluetoothUnavailable;
        if (radio.State == RadioState.Off)
            return AdapterState.BluetoothDisabled;
        if (!IsScanWanted)
            return AdapterState.NotScanning;

        return state switch
        {
            AdapterState.Scanning => AdapterState.Scanning,
            AdapterState.TurningOnScanning when radio.IsListening => AdapterState.Scanning,
            AdapterState.TurningOnScanning or AdapterState.NotScanning => AdapterState.TurningOnScanning,
            _ => AdapterState.NotScanning,
        };
    }
}
