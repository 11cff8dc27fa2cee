/*
 * Tells whether a connection was closed on request, lost or never made.
 */
namespace KivoDeviceSDK;

public enum DeviceDisconnectReason
{
    Closed = 0,
    ConnectionLost = 1,
    FailedToConnect = 2,
}
