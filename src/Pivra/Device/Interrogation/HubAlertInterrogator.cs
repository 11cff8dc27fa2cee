/*
 * Sends its requests for the expected alerts straight from the constructor and keeps each alert
 * pending until HubAlertReceived checks it off. The base class holds the list and reports progress
 * through the two callbacks.
 */
using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

/// <summary>Asks how a hub's alerts stand, and to be told of every change.</summary>
public sealed class HubAlertInterrogator : CheckListBase<HubAlert, Void, Void>
{
    private static readonly HubAlert[] EXPECTED_HUB_ALERTS_V3 =
        [HubAlert.HIGH_CURRENT, HubAlert.HIGH_POWER_USE, HubAlert.LOW_VOLTAGE, HubAlert.LOW_SIGNAL_STRENGTH];

    private readonly KivoDevice device;

    public HubAlertInterrogator(KivoDevice device, Action onMinorProgress, Action onMajorProgress)
        : base(onMinorProgress, _ => onMajorProgress())
    {
        Logger.Debug($"HubAlertInterrogator created for {device.DeviceID}");
        // Must be set before the loop, because Send reads the field.
        this.device = device;
        foreach (var alert in EXPECTED_HUB_ALERTS_V3)
        {
            if (alert.CanBeSubscribedTo())
                Send(alert, HubAlertOperation.ENABLE_UPDATES);
            // Marked before the request goes out, so that the answer finds its alert on the list.
            MarkAsPending(alert, Void.Instance);
            Send(alert, HubAlertOperation.REQUEST_UPDATE);
        }
    }

    public void HubAlertReceived(HubAlert alert) => CheckOff(alert);

    private void Send(HubAlert alert, HubAlertOperation operation) =>
        device.SendMessage(new MessageHubAlert(KivoDevice.HubID, alert, operation, []));
}
