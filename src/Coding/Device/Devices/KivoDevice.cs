using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;

namespace KivoDeviceSDK;

/// <summary>A hub that speaks the hub protocol, with a service for each IO device that is attached to it.</summary>
public sealed partial class KivoDevice : AbstractKivoDevice
{
    /// <summary>Goes into every message; hubs pay no heed to it.</summary>
    public const uint HubID = 0;

    private static readonly ILog Logger = LogManager.GetLogger<KivoDevice>();

    private readonly List<KivoService> services = [];
    private DeviceInterrogationState? interrogationState;
    private long commandCount;

    public KivoDevice(IBleDevice bleDevice)
        : base(bleDevice) => OnDeviceStateUpdated += TellOADClient;

    public override event Action<IKivoDevice, IKivoService, bool>? OnServiceConnectionChanged;

    public override bool IsBootLoader => false;

    public override DeviceCompatibleProtocolSpecificationVersionType CompatibleProtocolSpecification =>
        DeviceCompatibleProtocolSpecificationVersionType.JovDeviceCompatibleProtocolVersionV3x;

    public override IKivoService[] Services => [.. services];

    public override IKivoService[] InterternalServices => [.. services.Where(service => service.IsInternalService)];

    public override IKivoService[] ExternalServices => [.. services.Where(service => !service.IsInternalService)];

    protected override string BTServiceUUID => HubUuids.V3_SERVICE;

    protected override string BTCharacteristicUUID => HubUuids.V3_CHARACTERISTIC;

    public void AddService(KivoService service)
    {
        services.Add(service);
        service.DidChangeState(ServiceState.Connected);
        NeedVirtualServiceManager();
        OnServiceConnectionChanged?.Invoke(this, service, true);
    }

    public void RemoveService(int portID)
    {
        if (services.Find(service => service.ConnectInfo.PortID == portID) is { } service)
            RemoveService(service);
    }

    public void RemoveService(KivoService service)
    {
        service.DidChangeState(ServiceState.Disconnected);
        services.Remove(service);
        OnServiceConnectionChanged?.Invoke(this, service, false);
    }

    public bool IsAttached(KivoService service) => services.Contains(service);

    /// <summary>Makes the manager of motor pairs when there is none yet.</summary>
    public KivoVirtualServiceManager NeedVirtualServiceManager() =>
        VirtualServiceManger ??= new KivoVirtualServiceManager(this);

    public override IKivoService? FindService(IOType ioType, bool virtualConnection)
    {
        foreach (var service in services)
        {
            if (service.ioType == ioType && service.ConnectInfo.VirtualConnection == virtualConnection)
                return service;
        }

        if (Logger.IsDebugEnabled)
            Logger.Debug($"Could not find service for IOType: {ioType}");
        return null;
    }

    public override IKivoService? FindService(int portID) => FindKivoService(portID);

    public override IKivoService? FindVirtualService(int portID1, int portID2)
    {
        foreach (var service in services)
        {
            if (service.ConnectInfo.VirtualConnection && Joins(service.ConnectInfo, portID1, portID2))
                return service;
        }

        Logger.Debug("Could not find any virtual services");
        return null;
    }

    public override void SetupVirtualMotorPair(uint portID1, uint portID2) =>
        SendMessage(new MessageVirtualPortSetupConnect(HubID, portID1, portID2));

    public override void DisconnectVirtualMotorPair(uint portID) =>
        SendMessage(new MessageVirtualPortSetupDisconnect(HubID, portID));

    /// <summary>A message that can't be written counts as dropped.</summary>
    public void SendMessage(KivoMessage message, PacketDroppingInfo? packetDroppingInfo = null)
    {
        byte[] data;
        try
        {
            data = message.unparse();
        }
        catch (Exception error)
        {
            Logger.Error($"Failed to serialize message {message}", error);
            packetDroppingInfo?.Feedback.OnDropped();
            return;
        }

        SendPacket(data, packetDroppingInfo);
    }

    /// <summary>Commands of all ports are counted together.</summary>
    internal long NumberCommand() => ++commandCount;

    protected override void DidConnect() =>
        interrogationState = new DeviceInterrogationState(this, UpdateDeviceState);

    protected override void DidDisconnect()
    {
        foreach (var service in services.ToArray())
            service.ResetCommandQueue();
        services.Clear();
        VirtualServiceManger?.ForgetPairs();
        interrogationState?.DidDisconnect();
        interrogationState = null;
    }

    protected override DeviceState ComputeConnectedDeviceState() =>
        interrogationState?.DeviceState ?? DeviceState.Connecting;

    private static bool Joins(KivoConnectInfo pair, int portID1, int portID2) =>
        (pair.PortID1 == portID1 && pair.PortID2 == portID2) || (pair.PortID1 == portID2 && pair.PortID2 == portID1);

    private void TellOADClient(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        if (newState == DeviceState.InterrogationFinished)
            OADClient?.HandleInterrogationCompleted();
    }

    private KivoService? FindKivoService(int portID)
    {
        foreach (var service in services)
        {
            if (service.ConnectInfo.PortID == portID)
                return service;
        }

        if (Logger.IsDebugEnabled)
            Logger.Debug($"Could not find service for PortID: {portID}");
        return null;
    }
}
