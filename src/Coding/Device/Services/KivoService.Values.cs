using Pivra.Ble.Messages;

namespace KivoDeviceSDK;

public partial class KivoService
{
    private readonly Dictionary<int, KivoValue> valueByMode = [];

    public KivoValue? ValueForMode(int mode) => valueByMode.GetValueOrDefault(mode);

    /// <summary>Reads the port's value, which ends where that of the next port begins.</summary>
    /// <returns>Whether it could: if not, nobody knows where the next value begins.</returns>
    public bool DidUpdateValueData(ref ByteReader reader)
    {
        if (InputFormat is not { Mode: var modeNumber })
        {
            Logger.Error($"Value update error: No mode is set for service {ServiceName}");
            return false;
        }

        if (modeInformationForModeNo(modeNumber) is not { } mode)
        {
            Logger.Error($"Value update error: Mode not known: {modeNumber} for service {ServiceName}");
            return false;
        }

        if (reader.Remaining < mode.ValueDataLength)
        {
            Logger.Error($"Value update error: Got only {reader.Remaining} bytes of {mode.ValueDataLength}");
            return false;
        }

        var rawData = CopyRest(reader);
        UpdateValueAndNotify(modeNumber, MakeKivoValue(mode, ReadAllDataSetsForMode(ref reader, mode), rawData));
        return true;
    }

    /// <summary>For the observers that only one kind of service has. The general ones have heard already.</summary>
    protected virtual void NotifySpecificObservers(KivoValue? oldValue, KivoValue newValue)
    {
    }

    private static byte[] CopyRest(ByteReader reader) => reader.Read(reader.Remaining).ToArray();

    private static float[] ReadAllDataSetsForMode(ref ByteReader reader, KivoModeInformation mode)
    {
        var values = new float[mode.ValueFormatDataSetCount];
        for (var i = 0; i < values.Length; i++)
            values[i] = ReadDataSet(ref reader, mode.ValueFormatDataSetType);
        return values;
    }

    private static float ReadDataSet(ref ByteReader reader, KivoModeInformationValueFormatType type)
    {
        switch (type)
        {
            case KivoModeInformationValueFormatType.JovModeInformationValueFormatType8BIT:
                return (sbyte)reader.ReadByte();
            case KivoModeInformationValueFormatType.JovModeInformationValueFormatType16BIT:
                return (short)reader.ReadUInt16();
            case KivoModeInformationValueFormatType.JovModeInformationValueFormatType32BIT:
                return (int)reader.ReadUInt32();
            case KivoModeInformationValueFormatType.JovModeInformationValueFormatTypeFloat:
                return reader.ReadSingle();
            default:
                Logger.Error($"Value update error: Unknown value type: {type}");
                return float.NaN;
        }
    }

    private static KivoValue MakeKivoValue(KivoModeInformation mode, float[] rawValues, byte[] rawData) => new(
        mode.Number, mode.Name, rawValues, mode.ConvertRawToPct(rawValues), mode.ConvertRawToSI(rawValues), rawData);

    private void UpdateValueAndNotify(int mode, KivoValue newValue)
    {
        var oldValue = ValueForMode(mode);
        valueByMode[mode] = newValue;
        foreach (var observer in observers)
            (observer as IKivoGeneralServiceDelegate)?.DidUpdateValueData(this, oldValue, newValue);
        NotifySpecificObservers(oldValue, newValue);
    }
}
