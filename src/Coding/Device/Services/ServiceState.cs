namespace KivoDeviceSDK;

public enum ServiceState
{
    Connected = 0,
    Disconnected = 1,
}
