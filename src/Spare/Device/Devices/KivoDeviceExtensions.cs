using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public static class KivoDeviceExtensions
{
    private const byte FullVolume = 100;

    public static void SetSpeakerVolume(this KivoDevice device, byte volume) =>
        device.Send(HubProperty.SPEAKER_VOLUME, HubPropertyOperation.SET, Math.Min(volume, FullVolume));

    public static void RequestSpeakerVolume(this KivoDevice device) =>
        device.Send(HubProperty.SPEAKER_VOLUME, HubPropertyOperation.REQUEST_UPDATE);
}
