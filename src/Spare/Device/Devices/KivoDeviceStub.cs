namespace KivoDeviceSDK;

/// <summary>Stands in for a hub that is connected and has nothing attached. Its values are what they are set to.</summary>
public sealed class KivoDeviceStub(string deviceID, string name, int batteryLevel) : IKivoDevice
{
    public event Action<IKivoDevice, KivoDeviceInfo>? OnDeviceInfoUnpdated { add { } remove { } }

    public event Action<IKivoDevice, DeviceState, DeviceState>? OnDeviceStateUpdated { add { } remove { } }

    public event Action<IKivoDevice, string>? OnNameUpdated { add { } remove { } }

    public event Action<IKivoDevice, bool>? OnButtonStateUpdated { add { } remove { } }

    public event Action<IKivoDevice, int>? OnBatteryLevelPercentageUpdated { add { } remove { } }

    public event Action<IKivoDevice, int>? OnRSSIValueUpdated { add { } remove { } }

    public event Action<IKivoDevice, int>? OnWriteMTUSizeReceived { add { } remove { } }

    public event Action<IKivoDevice, int>? OnHubCalculatedRSSIValueUpdated { add { } remove { } }

    public event Action<IKivoDevice, HubAlertType, bool>? OnAlertStateUpdated { add { } remove { } }

    public event Action<IKivoDevice>? OnDeviceWillSwitchOff { add { } remove { } }

    public event Action<IKivoDevice>? OnDeviceWillDisconnect { add { } remove { } }

    public event Action<IKivoDevice>? OnDeviceWillGoIntoBootMode { add { } remove { } }

    public event Action<IKivoDevice, MessageErrorType, string, MessageType>? OnDidExperienceError { add { } remove { } }

    public event Action<IKivoDevice, IKivoService, bool>? OnServiceConnectionChanged { add { } remove { } }

    public event Action<IKivoDevice, string>? OnFailToAddServiceWithError { add { } remove { } }

    public string DeviceID { get; set; } = deviceID;

    public string? DeviceName { get; set; } = name;

    public int BatteryLevel { get; set; } = batteryLevel;

    public bool LowVoltageState { get; set; }

    public DeviceState State { get; set; } = DeviceState.InterrogationFinished;

    public DeviceSystemType SystemType { get; set; } = DeviceSystemType.KivoSystem1;

    public int SystemDeviceNumber { get; set; }

    public DeviceFunction SupportedFunctions { get; set; }

    public int LastConnectedNetworkId { get; set; }

    public int RSSIValue { get; set; }

    public int HubCalculatedRSSIValue { get; set; }

    public DeviceCompatibleProtocolSpecificationVersionType CompatibleProtocolSpecification { get; set; }

    public bool IsBootLoader { get; set; }

    public int WriteMTUSize => 0;

    public KivoVirtualServiceManager? VirtualServiceManger => null;

    public KivoDeviceInfo DeviceInfo => throw new NotImplementedException();

    public bool ButtonPressed => throw new NotImplementedException();

    public IKivoService[] Services => throw new NotImplementedException();

    public IKivoService[] InterternalServices => throw new NotImplementedException();

    public IKivoService[] ExternalServices => throw new NotImplementedException();

    public IKivoService FindService(IOType ioType, bool virtualConnection) => throw new NotImplementedException();

    public IKivoService FindService(int portID) => throw new NotImplementedException();

    public IKivoService? FindVirtualService(int portID1, int portID2) => null;

    public bool IsAlertHigh(HubAlertType type) => false;

    public bool IsValidDeviceNameLength(string name) => true;

    public void UpdateDeviceName(string name) => DeviceName = name;

    public void EnableBusyIndication(bool enable)
    {
    }

    public void SetupVirtualMotorPair(uint portID1, uint portID2)
    {
    }

    public void DisconnectVirtualMotorPair(uint portID)
    {
    }

    public void SetConnectedNetworkID(int networkID)
    {
    }

    public void EnableValueUpdates(bool enable, ValueEnableUpdateType type)
    {
    }

    public void UpdateValueForType(ValueUpdateType type)
    {
    }

    public void ResetValueForType(ValueResetType type)
    {
    }

    public void AddService(IKivoService service)
    {
    }

    public void RemoveService(IKivoService service)
    {
    }

    public void RemoveService(int portID)
    {
    }

    public DeviceFlashState GetCurrentFlashState() => DeviceFlashState.Idle;
}
