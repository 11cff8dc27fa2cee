using System.Text;
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>Reads out the IO device on one port and makes its service.</summary>
internal sealed class ServiceInterrogator
    : CachedCheckList<string, ServiceModeInterrogator?, KivoService>,
      MessagePortMetadataRelated_Visitor<Void>,
      MessagePortInformation_Visitor<Void>
{
    private const string PORT_INFO_PREFIX = "PI:";
    private const string PORT_MODE_INFO_PREFIX = "PMI:";
    private const byte ModesCanBeCombined = 0x04;

    private readonly uint portID;
    private readonly KivoService.Builder builder;

    public ServiceInterrogator(
        KivoDevice device, KivoConnectInfo connectInfo, Action onMinorProgress, Action<KivoService> onMajorProgress)
        : base(device, FindCache(connectInfo), onMinorProgress, onMajorProgress)
    {
        Logger.Debug($"ServiceInterrogator created for {device.DeviceID} port {connectInfo.PortID}");
        ConnectInfo = connectInfo;
        portID = (uint)connectInfo.PortID;
        builder = new KivoService.Builder(device, connectInfo);
    }

    public KivoConnectInfo ConnectInfo { get; }

    /// <summary>May complete at once, from the cache.</summary>
    public void Initialize()
    {
        Suspended = true;
        Ask(PortInformationType.MODE_INFO);
        Suspended = false;
    }

    public void HandleMessage(MessagePortMetadataRelated message) => message.visitWith(this, Void.Instance);

    protected override void DidBecomeStable() => CacheItem.CompletedPopulating();

    protected override KivoService Result() => builder.Build();

    protected override void ReportMissingDetails(StringBuilder sb, ServiceModeInterrogator? child)
    {
        if (child == null)
            return;
        sb.Append(" [");
        child.ReportMissing(sb);
        sb.Append(" ]");
    }

    void MessagePortMetadataRelated_Visitor<Void>.handle_MessagePortInformationRequest(
        MessagePortInformationRequest message, Void arg) => Device.ProtocolError(message);

    void MessagePortMetadataRelated_Visitor<Void>.handle_MessagePortModeInformationRequest(
        MessagePortModeInformationRequest message, Void arg) => Device.ProtocolError(message);

    void MessagePortMetadataRelated_Visitor<Void>.handle_MessagePortInformation(MessagePortInformation message, Void arg)
    {
        if (!IsPending(KeyOf(message.informationType)))
            return;

        HandlePortInformation(message);
        CacheItem.PopulateWith(message);
        CheckOff(KeyOf(message.informationType));
    }

    void MessagePortMetadataRelated_Visitor<Void>.handle_MessagePortModeInformation(
        MessagePortModeInformation message, Void arg)
    {
        CacheItem.PopulateWith(message);
        OnPendingDo(KeyOf(message.mode), mode => mode!.DidReceivePortModeInformation(message));
    }

    void MessagePortInformation_Visitor<Void>.handle_MessagePortInformationModeInfo(
        MessagePortInformationModeInfo message, Void arg)
    {
        builder.SetCoarseModeInfo(
            message.modeCount,
            ProtocolUtils.IntegerArrayFromBitSet(message.inputModes),
            ProtocolUtils.IntegerArrayFromBitSet(message.outputModes));
        if ((message.capabilities & ModesCanBeCombined) != 0)
            Ask(PortInformationType.ALLOWED_MODE_COMBINATIONS);
        for (uint mode = 0; mode < message.modeCount; mode++)
            ReadOutMode(mode);
    }

    void MessagePortInformation_Visitor<Void>.handle_MessagePortInformationAllowedCombinations(
        MessagePortInformationAllowedCombinations message, Void arg) =>
        builder.SetAllowedModeCombinations(message.ParseAllowedCombinations(), message.ParseAllowedCombinationMasks());

    private static ServiceInfoCache FindCache(KivoConnectInfo connectInfo) =>
        InterrogationCacheManager.Instance.CacheForService(
            connectInfo.Type, connectInfo.HardwareRevision, connectInfo.SoftwareRevision);

    private static string KeyOf(PortInformationType information) => $"{PORT_INFO_PREFIX}{information}";

    private static string KeyOf(uint mode) => $"{PORT_MODE_INFO_PREFIX}{mode}";

    private void Ask(PortInformationType information)
    {
        var request = new MessagePortInformationRequest(KivoDevice.HubID, portID, information);
        Ask(
            request,
            KeyOf(information),
            child: null,
            what: $"{portID}/{information}",
            CacheItem.LookupInfo(request),
            HandlePortInformation);
    }

    private void HandlePortInformation(MessagePortInformation reply) => reply.visitWith(this, Void.Instance);

    private void ReadOutMode(uint number)
    {
        var mode = new ServiceModeInterrogator(Device, portID, number, CacheItem, MinorProgressDidHappen, information =>
        {
            builder.SetModeInfo((int)number, information);
            CheckOff(KeyOf(number));
        });
        MarkAsPending(KeyOf(number), mode);
        mode.Initialize();
    }
}
