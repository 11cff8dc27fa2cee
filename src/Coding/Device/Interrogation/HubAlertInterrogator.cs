using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

/// <summary>Asks how a hub's alerts stand, and to be told of every change.</summary>
internal sealed class HubAlertInterrogator : CheckListBase<HubAlert, Void, Void>
{
    private static readonly HubAlert[] EXPECTED_HUB_ALERTS_V3 =
        [HubAlert.HIGH_CURRENT, HubAlert.HIGH_POWER_USE, HubAlert.LOW_VOLTAGE, HubAlert.LOW_SIGNAL_STRENGTH];

    public HubAlertInterrogator(KivoDevice device, Action onMinorProgress, Action onMajorProgress)
        : base(onMinorProgress, _ => onMajorProgress())
    {
        Logger.Debug($"HubAlertInterrogator created for {device.DeviceID}");
        foreach (var alert in EXPECTED_HUB_ALERTS_V3)
        {
            MarkAsPending(alert, Void.Instance);
            device.EnableUpdates(alert, enable: true);
        }
    }

    public void HubAlertReceived(HubAlert alert) => CheckOff(alert);
}
