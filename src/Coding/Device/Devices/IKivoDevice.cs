namespace KivoDeviceSDK;

/// <summary>A hub, or a hub that waits for new firmware as its own boot loader.</summary>
public interface IKivoDevice
{
    event Action<IKivoDevice, KivoDeviceInfo>? OnDeviceInfoUnpdated;

    /// <summary>Tells the old and the new state.</summary>
    event Action<IKivoDevice, DeviceState, DeviceState>? OnDeviceStateUpdated;

    event Action<IKivoDevice, string>? OnNameUpdated;

    event Action<IKivoDevice, bool>? OnButtonStateUpdated;

    event Action<IKivoDevice, int>? OnBatteryLevelPercentageUpdated;

    event Action<IKivoDevice, int>? OnRSSIValueUpdated;

    event Action<IKivoDevice, int>? OnWriteMTUSizeReceived;

    event Action<IKivoDevice, int>? OnHubCalculatedRSSIValueUpdated;

    /// <summary>Tells whether the alert is high.</summary>
    event Action<IKivoDevice, HubAlertType, bool>? OnAlertStateUpdated;

    event Action<IKivoDevice>? OnDeviceWillSwitchOff;

    event Action<IKivoDevice>? OnDeviceWillDisconnect;

    event Action<IKivoDevice>? OnDeviceWillGoIntoBootMode;

    /// <summary>The hub refused a message. Tells why, in words, and which type of message it was.</summary>
    event Action<IKivoDevice, MessageErrorType, string, MessageType>? OnDidExperienceError;

    /// <summary>An IO device came (true) or went (false). A lost connection takes all of them without a word.</summary>
    event Action<IKivoDevice, IKivoService, bool>? OnServiceConnectionChanged;

    event Action<IKivoDevice, string>? OnFailToAddServiceWithError;

    string DeviceID { get; }

    DeviceSystemType SystemType { get; }

    int SystemDeviceNumber { get; }

    /// <summary>None before the first connection, and anew with each.</summary>
    KivoDeviceInfo? DeviceInfo { get; }

    DeviceState State { get; }

    /// <summary>None until an IO device was attached.</summary>
    KivoVirtualServiceManager? VirtualServiceManger { get; }

    string? DeviceName { get; }

    bool ButtonPressed { get; }

    /// <summary>In percent.</summary>
    int BatteryLevel { get; }

    /// <summary>How strongly the phone hears the device.</summary>
    int RSSIValue { get; }

    int WriteMTUSize { get; }

    /// <summary>How strongly the device hears the phone.</summary>
    int HubCalculatedRSSIValue { get; }

    DeviceFunction SupportedFunctions { get; }

    int LastConnectedNetworkId { get; }

    bool IsBootLoader { get; }

    DeviceCompatibleProtocolSpecificationVersionType CompatibleProtocolSpecification { get; }

    /// <summary>A new array each time, in the order in which the IO devices were attached.</summary>
    IKivoService[] Services { get; }

    /// <summary>Those that are built into the hub.</summary>
    IKivoService[] InterternalServices { get; }

    /// <summary>Those that are plugged in.</summary>
    IKivoService[] ExternalServices { get; }

    void EnableBusyIndication(bool enable);

    bool IsValidDeviceNameLength(string name);

    void UpdateDeviceName(string name);

    /// <summary>Asks the hub to join two ports, so that their motors run together.</summary>
    void SetupVirtualMotorPair(uint portID1, uint portID2);

    void DisconnectVirtualMotorPair(uint portID);

    bool IsAlertHigh(HubAlertType type);

    void SetConnectedNetworkID(int networkID);

    void EnableValueUpdates(bool enable, ValueEnableUpdateType type);

    void UpdateValueForType(ValueUpdateType type);

    void ResetValueForType(ValueResetType type);

    IKivoService? FindService(IOType ioType, bool virtualConnection);

    IKivoService? FindService(int portID);

    /// <summary>The pair of these two ports, in either order.</summary>
    IKivoService? FindVirtualService(int portID1, int portID2);
}
