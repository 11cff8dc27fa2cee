namespace KivoDeviceSDK;

public enum DeviceManagerState
{
    ScanRequested = 0,
    Scanning = 1,
    NotScanning = 2,
}
