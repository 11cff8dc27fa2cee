using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public static class HubPropertyExtensions
{
    public static bool CanBeSet(this HubProperty property) =>
        property is HubProperty.NAME or HubProperty.HARDWARE_NETWORK_ID or HubProperty.SPEAKER_VOLUME;

    /// <summary>Whether the hub can report it by itself.</summary>
    public static bool CanBeSubscribedTo(this HubProperty property) =>
        property is HubProperty.NAME or HubProperty.BUTTON or HubProperty.RSSI or HubProperty.BATTERY_VOLTAGE;
}
