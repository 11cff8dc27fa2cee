using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>Reads out one mode of an IO device.</summary>
internal sealed class ServiceModeInterrogator(
    KivoDevice device,
    uint portID,
    uint modeNr,
    ServiceInfoCache cacheItem,
    Action onProgress,
    Action<KivoModeInformation> onCompletion)
    : CachedCheckList<PortModeInformationType, Void, KivoModeInformation>(device, cacheItem, onProgress, onCompletion),
      MessagePortModeInformation_Visitor<Void>
{
    private static readonly PortModeInformationType[] Wanted =
    [
        PortModeInformationType.NAME,
        PortModeInformationType.RAW,
        PortModeInformationType.PCT,
        PortModeInformationType.SI,
        PortModeInformationType.SYMBOL,
        PortModeInformationType.MAPPING,
        PortModeInformationType.VALUE_FORMAT,
    ];

    private readonly KivoModeInformation.Builder builder = new((int)modeNr);

    public void Initialize()
    {
        Suspended = true;
        foreach (var information in Wanted)
            Ask(information);
        Suspended = false;
    }

    public void DidReceivePortModeInformation(MessagePortModeInformation reply)
    {
        HandlePortModeInformation(reply);
        CheckOff(reply.information);
    }

    protected override KivoModeInformation Result() => builder.Build();

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationName(
        MessagePortModeInformationName message, Void arg)
    {
        Logger.Debug(
            $"MessagePortModeInformationName portId:{message.portID}/{message.information} NAME:{message.name}");
        builder.Name = message.name;
    }

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationRaw(
        MessagePortModeInformationRaw message, Void arg) =>
        (builder.MinRaw, builder.MaxRaw) = (message.minRaw, message.maxRaw);

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationPct(
        MessagePortModeInformationPct message, Void arg) =>
        (builder.MinPct, builder.MaxPct) = (message.minPct, message.maxPct);

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationSI(
        MessagePortModeInformationSI message, Void arg) =>
        (builder.MinSI, builder.MaxSI) = (message.minSI, message.maxSI);

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationSymbol(
        MessagePortModeInformationSymbol message, Void arg) => builder.Symbol = message.symbol;

    /// <summary>Nothing needs it.</summary>
    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationMapping(
        MessagePortModeInformationMapping message, Void arg)
    {
    }

    void MessagePortModeInformation_Visitor<Void>.handle_MessagePortModeInformationValueFormat(
        MessagePortModeInformationValueFormat message, Void arg)
    {
        builder.ValueFormatDataSetCount = message.valueFormatCount;
        builder.ValueFormatDataSetType = (KivoModeInformationValueFormatType)message.valueFormatType;
        builder.ValueFormatFigures = message.valueFormatFigures;
        builder.ValueFormatDecimals = message.valueFormatDecimals;
        builder.ValueDataSetSize = builder.ValueFormatDataSetType.ByteSize();
        builder.ValueDataLength = builder.ValueDataSetSize * builder.ValueFormatDataSetCount;
    }

    private void Ask(PortModeInformationType information)
    {
        var request = new MessagePortModeInformationRequest(KivoDevice.HubID, portID, modeNr, information);
        Ask(
            request,
            information,
            Void.Instance,
            what: $"{portID}#{modeNr}/{information}",
            CacheItem.LookupInfo(request),
            HandlePortModeInformation);
    }

    private void HandlePortModeInformation(MessagePortModeInformation reply) => reply.visitWith(this, Void.Instance);
}
