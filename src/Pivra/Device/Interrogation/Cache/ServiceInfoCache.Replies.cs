/*
 * Turns a hub's replies into stored values, and stored values back into replies. The PopulateWith
 * methods store the fields of a message under fixed keys and mark the cache as changed; the
 * LookupInfo methods build the same kind of message again, with the hub and port taken from the
 * request. Values of the whole device lie in serviceData, those of a mode in portModeData. The
 * keys must agree on both sides, and also with StringKeys and FloatKeys, by which the file reader
 * picks a value's type.
 */
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

public sealed partial class ServiceInfoCache
{
    public void PopulateWith(MessagePortInformation reply)
    {
        switch (reply)
        {
            case MessagePortInformationModeInfo info:
                serviceData.Store("CAPABILITIES", info.capabilities);
                serviceData.Store("MODE_COUNT", info.modeCount);
                serviceData.Store("INPUT_MODES", info.inputModes);
                serviceData.Store("OUTPUT_MODES", info.outputModes);
                break;
            case MessagePortInformationAllowedCombinations combinations:
                // The bytes are kept as Base64, which has no line breaks and so fits on one line
                // of the file.
                serviceData.Store("ALLOWED_COMBINATIONS", Convert.ToBase64String(combinations.allowedCombinations));
                break;
        }

        MarkAsChanged();
    }

    /// <summary>A text with a line break would tear the file apart, so it has to be asked for each time.</summary>
    public void PopulateWith(MessagePortModeInformation reply)
    {
        // Creates the mode's entry even if nothing gets stored below. An empty entry writes no
        // line to the file, and lookups in it find nothing.
        var mode = DataOf(reply.mode);
        switch (reply)
        {
            case MessagePortModeInformationName name when IsOneLine(name.name):
                mode.Store("NAME", name.name);
                break;
            case MessagePortModeInformationRaw raw:
                // Stores two values, MIN_RAW and MAX_RAW, which Range puts together again under
                // the same short name.
                mode.StoreRange("RAW", raw.minRaw, raw.maxRaw);
                break;
            case MessagePortModeInformationPct pct:
                mode.StoreRange("PCT", pct.minPct, pct.maxPct);
                break;
            case MessagePortModeInformationSI si:
                mode.StoreRange("SI", si.minSI, si.maxSI);
                break;
            case MessagePortModeInformationSymbol symbol when IsOneLine(symbol.symbol):
                mode.Store("SYMBOL", symbol.symbol);
                break;
            case MessagePortModeInformationMapping mapping:
                mode.Store("MAPPING_INPUT", mapping.mappingInput);
                mode.Store("MAPPING_OUTPUT", mapping.mappingOutput);
                break;
            case MessagePortModeInformationValueFormat format:
                mode.Store("VALUE_FORMAT_COUNT", format.valueFormatCount);
                mode.Store("VALUE_FORMAT_DECIMALS", format.valueFormatDecimals);
                mode.Store("VALUE_FORMAT_FIGURES", format.valueFormatFigures);
                // Store takes no enum, so the type is kept as its number and cast back in
                // LookupInfo.
                mode.Store("VALUE_FORMAT_TYPE", (int)format.valueFormatType);
                break;
            // A name or symbol with a line break ends up here as well, since its case doesn't
            // match. Nothing was stored, so the cache isn't marked as changed.
            default:
                return;
        }

        MarkAsChanged();
    }

    /// <returns>What the hub would answer, or none when that isn't known.</returns>
    public MessagePortInformation? LookupInfo(MessagePortInformationRequest request) => request.information switch
    {
        PortInformationType.MODE_INFO => LookupModeInfo(request),
        PortInformationType.ALLOWED_MODE_COMBINATIONS => LookupAllowedCombinations(request),
        _ => null,
    };

    /// <inheritdoc cref="LookupInfo(MessagePortInformationRequest)"/>
    public MessagePortModeInformation? LookupInfo(MessagePortModeInformationRequest request)
    {
        // Doesn't use DataOf, which would add an empty entry for a mode that was merely asked
        // about.
        if (!portModeData.TryGetValue(request.mode, out var data))
            return null;

        var (hub, port, mode) = (request.hubID, request.portID, request.mode);
        // An arm matches only if all the values of its message are there; otherwise the last arm
        // gives null. With MIN_RAW stored but not MAX_RAW, Range returns null and the RAW arm is
        // passed over.
        return request.information switch
        {
            PortModeInformationType.NAME when data.Text("NAME") is { } name =>
                new MessagePortModeInformationName(hub, port, mode, name),
            PortModeInformationType.RAW when data.Range("RAW") is var (min, max) =>
                new MessagePortModeInformationRaw(hub, port, mode, min, max),
            PortModeInformationType.PCT when data.Range("PCT") is var (min, max) =>
                new MessagePortModeInformationPct(hub, port, mode, min, max),
            PortModeInformationType.SI when data.Range("SI") is var (min, max) =>
                new MessagePortModeInformationSI(hub, port, mode, min, max),
            PortModeInformationType.SYMBOL when data.Text("SYMBOL") is { } symbol =>
                new MessagePortModeInformationSymbol(hub, port, mode, symbol),
            PortModeInformationType.MAPPING
                when data.Number("MAPPING_INPUT") is { } input && data.Number("MAPPING_OUTPUT") is { } output =>
                new MessagePortModeInformationMapping(hub, port, mode, mappingOutput: output, mappingInput: input),
            PortModeInformationType.VALUE_FORMAT
                when data.Number("VALUE_FORMAT_COUNT") is { } count
                && data.Number("VALUE_FORMAT_TYPE") is { } type
                && data.Number("VALUE_FORMAT_FIGURES") is { } figures
                && data.Number("VALUE_FORMAT_DECIMALS") is { } decimals =>
                new MessagePortModeInformationValueFormat(
                    hub, port, mode, count, (ModeInformationValueFormatType)type, figures, decimals),
            _ => null,
        };
    }

    /// <summary>
    /// Tests for the same characters at which PopulateFromFileData splits the file into lines.
    /// </summary>
    private static bool IsOneLine(string text) => !text.AsSpan().ContainsAny(Separators);

    /// <summary>
    /// All four numbers are needed; if one is missing, the whole answer counts as unknown.
    /// </summary>
    private MessagePortInformationModeInfo? LookupModeInfo(MessagePortInformationRequest request) =>
        serviceData.Number("CAPABILITIES") is { } capabilities
        && serviceData.Number("MODE_COUNT") is { } modeCount
        && serviceData.Number("INPUT_MODES") is { } inputModes
        && serviceData.Number("OUTPUT_MODES") is { } outputModes
            ? new(request.hubID, request.portID, capabilities, modeCount, inputModes, outputModes)
            : null;

    private MessagePortInformationAllowedCombinations? LookupAllowedCombinations(MessagePortInformationRequest request)
    {
        if (serviceData.Text("ALLOWED_COMBINATIONS") is not { } text)
            return null;
        // Base64 text is longer than the bytes it stands for, so its length is enough room: eight
        // characters give at most six bytes. The slice below cuts off the unused end.
        var bytes = new byte[text.Length];
        // The text may come from the file, where it is read unchecked; if it isn't valid Base64,
        // the answer is unknown rather than an exception.
        return Convert.TryFromBase64String(text, bytes, out var length)
            ? new(request.hubID, request.portID, bytes[..length])
            : null;
    }
}
