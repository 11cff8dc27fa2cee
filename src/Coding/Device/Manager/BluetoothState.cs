namespace KivoDeviceSDK;

/// <summary>Only <see cref="On"/> and <see cref="Off"/> are ever reported.</summary>
public enum BluetoothState
{
    Unknown = 0,
    On = 1,
    Off = 2,
    MissingLocationPermission = 3,
}
