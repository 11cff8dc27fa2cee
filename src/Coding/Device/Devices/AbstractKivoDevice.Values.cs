/*
 * Holds what is known of a device and tells observers about it. Name and button state raise their
 * events only for a value that differs, while the numeric readings raise theirs at each write,
 * even of the same value. Family and number come out of a single byte and together make HubType,
 * which decides the send strategy and whether there is an OADClient.
 */
namespace KivoDeviceSDK;

public abstract partial class AbstractKivoDevice
{
    public event Action<IKivoDevice, KivoDeviceInfo>? OnDeviceInfoUnpdated;

    public event Action<IKivoDevice, string>? OnNameUpdated;

    public event Action<IKivoDevice, bool>? OnButtonStateUpdated;

    public event Action<IKivoDevice, int>? OnBatteryLevelPercentageUpdated;

    public event Action<IKivoDevice, int>? OnRSSIValueUpdated;

    public event Action<IKivoDevice, int>? OnHubCalculatedRSSIValueUpdated;

    public event Action<IKivoDevice, int>? OnSpeakerOnVolumeUpdated;

    public event Action<IKivoDevice, int>? OnWriteMTUSizeReceived;

    /// <summary>Where the device stands in <see cref="KivoDeviceManager.Devices"/>.</summary>
    public int SortingKey { get; set; }

    public DeviceSystemType SystemType { get; private set; } = DeviceSystemType.Unknown;

    public int SystemDeviceNumber { get; private set; } = -1;

    /// <summary>
    /// Until SetSystemTypeID has run this is Unknown with -1, which equals none of the named types.
    /// </summary>
    public DeviceType HubType => new(SystemType, SystemDeviceNumber);

    public DeviceFunction SupportedFunctions { get; protected set; } = DeviceFunction.Unknown;

    public int LastConnectedNetworkId { get; protected set; } = -1;

    public KivoDeviceInfo? DeviceInfo { get; protected set; }

    /// <summary>Keeps its last name when it is told none.</summary>
    public string? DeviceName
    {
        get;
        protected set
        {
            if (string.IsNullOrEmpty(value) || value == field)
                return;
            field = value;
            OnNameUpdated?.Invoke(this, value);
        }
    }

    public bool ButtonPressed
    {
        get;
        protected set
        {
            if (value == field)
                return;
            field = value;
            OnButtonStateUpdated?.Invoke(this, value);
        }
    }

    public int BatteryLevel
    {
        get;
        // The assignment is an argument, so the value is stored before Tell runs and observers
        // that read the property see the new one. The other numeric properties work the same way.
        protected set => Tell(OnBatteryLevelPercentageUpdated, field = value);
    }

    public int RSSIValue
    {
        get;
        protected set => Tell(OnRSSIValueUpdated, field = value);
    }

    public int HubCalculatedRSSIValue
    {
        get;
        protected set => Tell(OnHubCalculatedRSSIValueUpdated, field = value);
    }

    public int SpeakerVolumeValue
    {
        get;
        protected set => Tell(OnSpeakerOnVolumeUpdated, field = value);
    }

    public int WriteMTUSize
    {
        get;
        // The initial -1 goes straight to the field and raises no event.
        protected set => Tell(OnWriteMTUSizeReceived, field = value);
    } = -1;

    /// <summary>Everything that a hub tells about itself at connect is known.</summary>
    public void DidGetAllHubProperties()
    {
        if (DeviceInfo != null)
            OnDeviceInfoUnpdated?.Invoke(this, DeviceInfo);
    }

    /// <param name="systemTypeID">The family in the upper three bits, the number in it in the others.</param>
    protected void SetSystemTypeID(byte systemTypeID)
    {
        // For example, 0x41 is 010 00001 in bits: family 2, KivoSystem1, and number 1, which makes
        // Hub65. Three bits give 0 to 7, so Unknown can't come from here.
        SystemType = (DeviceSystemType)(systemTypeID >> 5);
        SystemDeviceNumber = systemTypeID & 0x1F;
    }

    private void Tell(Action<IKivoDevice, int>? observers, int value) => observers?.Invoke(this, value);
}
