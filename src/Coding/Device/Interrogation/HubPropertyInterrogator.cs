using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

/// <summary>Asks what a hub is, and to be told of every change of what it does.</summary>
internal sealed class HubPropertyInterrogator : CheckListBase<HubProperty, Void, Void>
{
    private static readonly HubProperty[] EXPECTED_HUB_PROPERTIES_V3 =
    [
        HubProperty.HARDWARE_VERSION,
        HubProperty.FIRMWARE_VERSION,
        HubProperty.RADIO_FIRMWARE_VERSION,
        HubProperty.MANUFACTURER_NAME,
        HubProperty.BATTERY_TYPE,
        HubProperty.WIRELESS_PROTOCOL_VERSION,
        HubProperty.PRIMARY_MAC_ADDRESS,
    ];

    /// <summary>Asked for too, but nobody waits for them.</summary>
    private static readonly HubProperty[] SUBSCRIPTION_HUB_PROPERTIES_V3 =
        [HubProperty.BUTTON, HubProperty.RSSI, HubProperty.BATTERY_VOLTAGE, HubProperty.NAME];

    public HubPropertyInterrogator(KivoDevice device, Action onMinorProgress, Action onMajorProgress)
        : base(onMinorProgress, _ => onMajorProgress())
    {
        Logger.Debug($"HubPropertyInterrogator created for {device.DeviceID}");
        foreach (var property in EXPECTED_HUB_PROPERTIES_V3)
        {
            MarkAsPending(property, Void.Instance);
            device.Request(property);
        }

        foreach (var property in SUBSCRIPTION_HUB_PROPERTIES_V3)
            device.EnableUpdates(property, enable: true);
    }

    public void HubPropertyReceived(HubProperty property) => CheckOff(property);
}
