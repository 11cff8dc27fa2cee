/*
 * Says how far a device has come, from unseen to connected and interrogated.
 */
namespace KivoDeviceSDK;

public enum DeviceState
{
    DisconnectedAdvertising = 0,
    DisconnectedNotAdvertising = 1,
    Connecting = 2,
    Interrogating = 3,
    InterrogationFinished = 4,
}
