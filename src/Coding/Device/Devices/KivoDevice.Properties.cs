using System.Text;
using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public sealed partial class KivoDevice
{
    private static readonly Encoding StrictUtf8 = new UTF8Encoding(false, throwOnInvalidBytes: true);

    private readonly Dictionary<HubAlertType, bool> alerts = [];

    public override event Action<IKivoDevice, HubAlertType, bool>? OnAlertStateUpdated;

    public override event Action<IKivoDevice>? OnDeviceWillSwitchOff;

    public override event Action<IKivoDevice>? OnDeviceWillDisconnect;

    public override event Action<IKivoDevice>? OnDeviceWillGoIntoBootMode;

    /// <summary>As the hub last told, in this connection or an earlier one.</summary>
    public override bool IsAlertHigh(HubAlertType type) => alerts.GetValueOrDefault(type);

    public static string ParseString(byte[] bytes)
    {
        try
        {
            return StrictUtf8.GetString(bytes);
        }
        catch (DecoderFallbackException)
        {
            Logger.Error($"Invalid string value: {BitConverter.ToString(bytes)}");
            return "???";
        }
    }

    protected override void ManufacturerDataUpdated(byte[]? data)
    {
        if (data == null)
        {
            Logger.Debug($"Got ManufacturerData=null for device {DeviceID}");
            return;
        }

        if (data.Length > 0)
            ButtonPressed = data[0] != 0;
        if (data.Length > 1)
            SetSystemTypeID(data[1]);
        if (data.Length > 2)
            SupportedFunctions = (DeviceFunction)data[2];
        if (data.Length > 3)
            LastConnectedNetworkId = data[3];
    }

    void KivoMessage_Visitor<object?>.handle_MessageHubProperty(MessageHubProperty message, object? arg)
    {
        if (message.operation != HubPropertyOperation.UPDATE)
        {
            Logger.Warn($"Did not expect HubProperty message with operation={message.operation}");
            return;
        }

        interrogationState?.HubPropertyReceived(message.property);
        Update(message.property, message.payload);
    }

    void KivoMessage_Visitor<object?>.handle_MessageHubAlert(MessageHubAlert message, object? arg)
    {
        if (message.operation != HubAlertOperation.UPDATE)
        {
            ProtocolError(message);
            return;
        }

        var type = (HubAlertType)message.alert;
        var isHigh = message.payload is [not 0, ..];
        alerts[type] = isHigh;
        interrogationState?.HubAlertReceived(message.alert);
        OnAlertStateUpdated?.Invoke(this, type, isHigh);
    }

    void KivoMessage_Visitor<object?>.handle_MessageHubAction(MessageHubAction message, object? arg)
    {
        switch (message.action)
        {
            case HubAction.WILL_SWITCH_OFF:
                OnDeviceWillSwitchOff?.Invoke(this);
                break;
            case HubAction.WILL_DISCONNECT:
                Disconnect();
                OnDeviceWillDisconnect?.Invoke(this);
                break;
            case HubAction.WILL_GO_INTO_BOOT_MODE:
                if (HubType != DeviceType.Hub67)
                    Disconnect();
                OnDeviceWillGoIntoBootMode?.Invoke(this);
                break;
            default:
                ProtocolError(message);
                break;
        }
    }

    private void Update(HubProperty property, byte[] payload)
    {
        switch (property)
        {
            case HubProperty.NAME:
                DeviceName = ParseString(payload);
                break;
            case HubProperty.BUTTON:
                UpdateByte("button state", payload, value => ButtonPressed = value != 0);
                break;
            case HubProperty.FIRMWARE_VERSION:
                DeviceInfo?.FirmwareRevision = KivoRevision.parse(payload);
                if (DevicePort.IsCapableOfVirtualPairing(this))
                    NeedVirtualServiceManager().PairAttachedMotors();
                break;
            case HubProperty.HARDWARE_VERSION:
                DeviceInfo?.HardwareRevision = KivoRevision.parse(payload);
                break;
            case HubProperty.RSSI:
                UpdateByte("RSSI value", payload, value => HubCalculatedRSSIValue = (sbyte)value);
                break;
            case HubProperty.BATTERY_VOLTAGE:
                UpdateByte("battery level", payload, value => BatteryLevel = value);
                break;
            case HubProperty.MANUFACTURER_NAME:
                DeviceInfo?.ManufacturerName = ParseString(payload);
                break;
            case HubProperty.RADIO_FIRMWARE_VERSION:
                DeviceInfo?.RadioFirmwareVersion = ParseString(payload);
                break;
            case HubProperty.HARDWARE_NETWORK_ID:
                UpdateByte("network ID", payload, value => LastConnectedNetworkId = value);
                break;
            case HubProperty.SPEAKER_VOLUME:
                UpdateByte("Speaker Volume value", payload, value => SpeakerVolumeValue = value);
                break;
            case HubProperty.HARDWARE_NETWORK_FAMILY:
            case var _ when !Enum.IsDefined(property):
                Logger.Warn($"Unhandled hub property: {property}");
                break;
        }
    }

    private static void UpdateByte(string what, byte[] payload, Action<byte> update)
    {
        if (payload is [var value])
            update(value);
        else
            Logger.Error($"Received bad {what}: {BitConverter.ToString(payload)}");
    }
}
