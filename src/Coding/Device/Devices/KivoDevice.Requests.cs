using System.Globalization;
using System.Text;
using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public sealed partial class KivoDevice
{
    private const int MaxDeviceNameBytes = 14;

    /// <summary>What a hub has to hear to restart as its boot loader.</summary>
    private static readonly byte[] BootWord = "NIT7-Kzql"u8.ToArray();

    public void RequestToSwitchOff() => SendLast(new MessageHubAction(HubID, HubAction.SWITCH_OFF));

    public void RequestToDisconnect() => SendLast(new MessageHubAction(HubID, HubAction.DISCONNECT));

    public void RequestReboot() => SendLast(new MessageHubAction(HubID, HubAction.REBOOT));

    public void RequestToGoIntoFlashLoaderMode() => SendLast(new MessageFirmwareBootMode(HubID, BootWord));

    public override void EnableBusyIndication(bool enable) => SendMessage(new MessageHubAction(
        HubID, enable ? HubAction.ACTIVATE_BUSY_INDICATION : HubAction.DEACTIVATE_BUSY_INDICATION));

    public override bool IsValidDeviceNameLength(string name) =>
        Encoding.UTF8.GetByteCount(name) is > 0 and <= MaxDeviceNameBytes;

    /// <summary>Sends as much of the name as a hub can keep.</summary>
    public override void UpdateDeviceName(string name)
    {
        var kept = Truncate(name ?? "");
        if (kept.Length == 0)
        {
            Logger.Warn($"A hub can't be named \"{name}\"");
            return;
        }

        Send(HubProperty.NAME, HubPropertyOperation.SET, Encoding.UTF8.GetBytes(kept));
    }

    public override void SetConnectedNetworkID(int networkID)
    {
        if (networkID is < byte.MinValue or > byte.MaxValue)
            throw new ArgumentException($"Network ID out of range: {networkID}");

        Send(HubProperty.HARDWARE_NETWORK_ID, HubPropertyOperation.SET, (byte)networkID);
    }

    public override void EnableValueUpdates(bool enable, ValueEnableUpdateType type)
    {
        switch (type)
        {
            case ValueEnableUpdateType.AdvName:
                EnableUpdates(HubProperty.NAME, enable);
                break;
            case ValueEnableUpdateType.ButtonState:
                EnableUpdates(HubProperty.BUTTON, enable);
                break;
            case ValueEnableUpdateType.UpdateRSSI:
                EnableUpdates(HubProperty.RSSI, enable);
                break;
            case ValueEnableUpdateType.BatteryVoltage:
                EnableUpdates(HubProperty.BATTERY_VOLTAGE, enable);
                break;
            case ValueEnableUpdateType.LowBatteryVoltageAlert:
                EnableUpdates(HubAlert.LOW_VOLTAGE, enable);
                break;
            case ValueEnableUpdateType.HighCurrentAlert:
                EnableUpdates(HubAlert.HIGH_CURRENT, enable);
                break;
            case ValueEnableUpdateType.LowSignalStrengthAlert:
                EnableUpdates(HubAlert.LOW_SIGNAL_STRENGTH, enable);
                break;
            case ValueEnableUpdateType.HighPowerUseAlert:
                EnableUpdates(HubAlert.HIGH_POWER_USE, enable);
                break;
            default:
                Logger.Error($"Invalid update type: {type}");
                break;
        }
    }

    public override void UpdateValueForType(ValueUpdateType type)
    {
        switch (type)
        {
            case ValueUpdateType.JovDeviceRequestUpdateButtonState:
                Request(HubProperty.BUTTON);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateRSSI:
                Request(HubProperty.RSSI);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateBatteryVoltage:
                Request(HubProperty.BATTERY_VOLTAGE);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateLowVoltageAlert:
                Request(HubAlert.LOW_VOLTAGE);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateHighCurrentAlert:
                Request(HubAlert.HIGH_CURRENT);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateLowSignalStrengthAlert:
                Request(HubAlert.LOW_SIGNAL_STRENGTH);
                break;
            case ValueUpdateType.JovDeviceRequestUpdateHighPowerUseAlert:
                Request(HubAlert.HIGH_POWER_USE);
                break;
            default:
                Logger.Error($"Invalid update type: {type}");
                break;
        }
    }

    public override void ResetValueForType(ValueResetType type)
    {
        switch (type)
        {
            case ValueResetType.JovDeviceResetTypeAdvName:
                Send(HubProperty.NAME, HubPropertyOperation.RESET);
                break;
            case ValueResetType.JovDeviceResetTypeHardwareNetworkID:
                Send(HubProperty.HARDWARE_NETWORK_ID, HubPropertyOperation.RESET);
                break;
            default:
                Logger.Error($"Invalid reset type: {type}");
                break;
        }
    }

    /// <summary>Whether the hub shall report it by itself. If so, it also says at once how it stands.</summary>
    internal void EnableUpdates(HubProperty property, bool enable)
    {
        Send(property, enable ? HubPropertyOperation.ENABLE_UPDATES : HubPropertyOperation.DISABLE_UPDATES);
        if (enable)
            Request(property);
    }

    /// <inheritdoc cref="EnableUpdates(HubProperty, bool)"/>
    internal void EnableUpdates(HubAlert alert, bool enable)
    {
        Send(alert, enable ? HubAlertOperation.ENABLE_UPDATES : HubAlertOperation.DISABLE_UPDATES);
        if (enable)
            Request(alert);
    }

    internal void Request(HubProperty property) => Send(property, HubPropertyOperation.REQUEST_UPDATE);

    internal void Send(HubProperty property, HubPropertyOperation operation, params byte[] payload) =>
        SendMessage(new MessageHubProperty(HubID, property, operation, payload));

    /// <summary>The longest beginning of whole characters, as a reader sees them, that a hub can keep.</summary>
    private static string Truncate(string name)
    {
        var length = 0;
        while (length < name.Length)
        {
            var next = length + StringInfo.GetNextTextElementLength(name, length);
            if (Encoding.UTF8.GetByteCount(name.AsSpan(0, next)) > MaxDeviceNameBytes)
                break;
            length = next;
        }

        return name[..length];
    }

    /// <summary>For messages that a hub answers by ending the connection.</summary>
    private void SendLast(KivoMessage message)
    {
        MarkAsExpectingConnectionToClose();
        SendMessage(message);
    }

    private void Request(HubAlert alert) => Send(alert, HubAlertOperation.REQUEST_UPDATE);

    private void Send(HubAlert alert, HubAlertOperation operation) =>
        SendMessage(new MessageHubAlert(HubID, alert, operation, []));
}
