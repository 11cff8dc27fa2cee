using System.Globalization;
using System.Text;
using Kivo.Logger;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

/// <summary>
/// What hubs told of one kind of IO device. Its file has a line "KEY:value" for each value of the device, then a line
/// "mode/KEY:value" for each value of a mode.
/// </summary>
internal sealed class ServiceInfoCache(AttachedIOIdentificationKey key, string filePath) : CacheableMetadata(filePath)
{
    private static readonly ILog Logger = LogManager.GetLogger<ServiceInfoCache>();

    private static readonly HashSet<string> StringKeys = ["NAME", "SYMBOL", "ALLOWED_COMBINATIONS"];
    private static readonly HashSet<string> FloatKeys = ["MIN_RAW", "MAX_RAW", "MIN_PCT", "MAX_PCT", "MIN_SI", "MAX_SI"];
    private static readonly char[] Separators = ['\n', '\r'];

    private readonly ValueDictionary serviceData = new();
    private readonly OrderedDictionary<int, ValueDictionary> portModeData = [];

    protected override void PopulateFromFileData(string? data)
    {
        serviceData.Clear();
        portModeData.Clear();
        foreach (var line in data?.Split(Separators, StringSplitOptions.RemoveEmptyEntries) ?? [])
        {
            try
            {
                PopulateWithLine(line);
            }
            catch (Exception error)
            {
                Logger.Warn($"Skipping line: {line}: {error.Message}");
            }
        }

        Logger.Info($"Read cache for service {key.getIdentifier()}: sizes={serviceData.Count},{portModeData.Count}");
    }

    protected override string ToFileData()
    {
        var text = new StringBuilder();
        foreach (var (name, value) in serviceData.Entries)
            AddLine(name, value);
        foreach (var (mode, data) in portModeData)
        {
            foreach (var (name, value) in data.Entries)
                AddLine($"{mode}/{name}", value);
        }

        return text.ToString();

        void AddLine(string name, object value)
        {
            var format = value is float ? "{0}:{1:G7}\n" : "{0}:{1}\n";
            text.AppendFormat(CultureInfo.InvariantCulture, format, name, value);
        }
    }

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
                serviceData.Store("ALLOWED_COMBINATIONS", Convert.ToBase64String(combinations.allowedCombinations));
                break;
        }

        MarkAsChanged();
    }

    /// <summary>A text with a line break would tear the file apart, so it has to be asked for each time.</summary>
    public void PopulateWith(MessagePortModeInformation reply)
    {
        var mode = DataOf(reply.mode);
        switch (reply)
        {
            case MessagePortModeInformationName name when IsOneLine(name.name):
                mode.Store("NAME", name.name);
                break;
            case MessagePortModeInformationRaw raw:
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
                mode.Store("VALUE_FORMAT_TYPE", (int)format.valueFormatType);
                break;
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
        if (!portModeData.TryGetValue(request.mode, out var data))
            return null;

        var (hub, port, mode) = (request.hubID, request.portID, request.mode);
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

    private void PopulateWithLine(string line)
    {
        if (line.Split(':', 2) is not [var name, var value])
            return;

        var data = serviceData;
        if (name.Split('/', 2) is [var mode, var nameInMode])
        {
            data = DataOf(int.Parse(mode, CultureInfo.InvariantCulture));
            name = nameInMode;
        }

        if (StringKeys.Contains(name))
            data.Store(name, value);
        else if (FloatKeys.Contains(name))
            data.Store(name, float.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture));
        else
            data.Store(name, int.Parse(value, CultureInfo.InvariantCulture));
    }

    private ValueDictionary DataOf(int mode)
    {
        if (!portModeData.TryGetValue(mode, out var data))
            portModeData.Add(mode, data = new ValueDictionary());
        return data;
    }

    private static bool IsOneLine(string text) => !text.AsSpan().ContainsAny(Separators);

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
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length)
            ? new(request.hubID, request.portID, bytes[..length])
            : null;
    }

    /// <summary>Texts, whole numbers and floats, in the order in which they were first stored.</summary>
    private sealed class ValueDictionary
    {
        private readonly OrderedDictionary<string, object> values = [];

        public int Count => values.Count;

        public IEnumerable<KeyValuePair<string, object>> Entries => values;

        public void Store(string key, string value) => values[key] = value;

        public void Store(string key, int value) => values[key] = value;

        public void Store(string key, float value) => values[key] = value;

        public void StoreRange(string name, float min, float max)
        {
            Store($"MIN_{name}", min);
            Store($"MAX_{name}", max);
        }

        public string? Text(string key) => values.GetValueOrDefault(key) as string;

        public uint? Number(string key) => values.GetValueOrDefault(key) is int value ? (uint)value : null;

        public (float Min, float Max)? Range(string name) =>
            values.GetValueOrDefault($"MIN_{name}") is float min && values.GetValueOrDefault($"MAX_{name}") is float max
                ? (min, max)
                : null;

        public void Clear() => values.Clear();
    }
}
