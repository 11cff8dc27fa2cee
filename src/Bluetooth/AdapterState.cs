namespace Bluetooth;

/// <summary>Named as the app reads them.</summary>
internal enum AdapterState
{
    NotScanning,
    TurningOnScanning,
    Scanning,
    BluetoothDisabled,
    BluetoothUnavailable,
}
