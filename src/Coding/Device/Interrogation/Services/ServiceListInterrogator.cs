using System.Text;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>
/// Follows what is attached to a hub's ports and gives the hub a service for each IO device once it is read out.
/// </summary>
internal sealed class ServiceListInterrogator
    : CheckListBase<uint, ServiceInterrogator, Void>, MessagePortConnectivityRelated_Visitor<Void>
{
    private readonly KivoDevice device;

    public ServiceListInterrogator(KivoDevice device, Action onMinorProgress, Action onMajorProgress)
        : base(onMinorProgress, _ => onMajorProgress())
    {
        Logger.Debug($"ServiceListInterrogator created for {device.DeviceID}");
        this.device = device;
    }

    public void HandleMessage(MessagePortConnectivityRelated message) => message.visitWith(this, Void.Instance);

    /// <summary>Answers for a port that isn't being read out come too late for anyone.</summary>
    public void HandleMessage(MessagePortMetadataRelated message) =>
        OnPendingDo(message.portID, service => service.HandleMessage(message));

    protected override void ReportMissingDetails(StringBuilder sb, ServiceInterrogator child)
    {
        sb.Append(" [");
        child.ReportMissing(sb);
        sb.Append(" ]");
    }

    void MessagePortConnectivityRelated_Visitor<Void>.handle_MessageHubAttachedIODetached(
        MessageHubAttachedIODetached message, Void arg)
    {
        Logger.Debug($"IODetached: {message.portID}");
        device.RemoveService(message.portID);
        CheckOff(message.portID);
        device.VirtualServiceManger?.TryRemoveMappedVirtualPortPair(device, message.portID);
    }

    void MessagePortConnectivityRelated_Visitor<Void>.handle_MessageHubAttachedIOAttached(
        MessageHubAttachedIOAttached message, Void arg)
    {
        var type = (IOType)message.ioType;
        Logger.Warn($"IOAttached: {message.portID} IOType: {type}");
        var connectInfo = new KivoConnectInfo(
            message.portID, message.hardwareRevision, message.firmwareRevision, type, false, 0, 0);
        ReadOut(connectInfo, MinorProgressDidHappen, device.AddService);
    }

    /// <summary>A joined port has no revisions of its own. Only its completion counts as progress.</summary>
    void MessagePortConnectivityRelated_Visitor<Void>.handle_MessageHubAttachedIOVirtualAttached(
        MessageHubAttachedIOVirtualAttached message, Void arg)
    {
        var type = (IOType)message.ioType;
        Logger.Warn($"VirtualIOAttached: {message.portID} IOType: {type}");
        var joined = FindConnectInfo(message.portA) ?? FindConnectInfo(message.portB);
        var connectInfo = new KivoConnectInfo(
            message.portID,
            joined?.HardwareRevision ?? KivoRevision.Empty,
            joined?.SoftwareRevision ?? KivoRevision.Empty,
            type,
            true,
            message.portA,
            message.portB);
        ReadOut(connectInfo, () => { }, service =>
        {
            device.NeedVirtualServiceManager()
                .TryAddMappedVirtualPortPair(device, message.portID, [message.portA, message.portB]);
            device.AddService(service);
        });
    }

    private void ReadOut(KivoConnectInfo connectInfo, Action onMinorProgress, Action<KivoService> add)
    {
        var port = (uint)connectInfo.PortID;
        var interrogator = new ServiceInterrogator(device, connectInfo, onMinorProgress, service =>
        {
            add(service);
            CheckOff(port);
        });
        MarkAsPending(port, interrogator);
        interrogator.Initialize();
    }

    private KivoConnectInfo? FindConnectInfo(uint port)
    {
        KivoConnectInfo? pending = null;
        OnPendingDo(port, interrogator => pending = interrogator.ConnectInfo);
        return pending ?? device.FindService((int)port)?.ConnectInfo;
    }
}
