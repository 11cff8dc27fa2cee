using System.Buffers.Binary;
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace KivoDeviceSDK;

public partial class KivoService : MessagePortDynamicsRelated_Visitor<Void>
{
    private CombinedModeBuilder? combinedModeBuilder;
    private ModeDataSet[] pendingModeDatasets = [];

    public KivoInputFormatCombined? InputFormatCombined { get; private set; }

    public void AddCombinedMode(int modeNumber, int deltaInterval)
    {
        combinedModeBuilder ??= new CombinedModeBuilder(this);
        combinedModeBuilder.AddMode(modeNumber, deltaInterval, updateTrigger: true);
    }

    public void ActivateCombinedModes()
    {
        Logger.Debug($"Activating Combined Modes for DeviceID: {Device.DeviceID} ConnectInfo.Port: {PortID}");
        if (combinedModeBuilder == null)
        {
            Logger.Error("No combined modes have been built!");
            return;
        }

        foreach (var message in combinedModeBuilder.BuildMessageSequence() ?? [])
            SendMessage(message);
        pendingModeDatasets = combinedModeBuilder.DataSetOrder();
        combinedModeBuilder = null;
    }

    public void ResetCombinedModesConfiguration()
    {
        SendResetCombinedMode();
        combinedModeBuilder = null;
    }

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortInputFormatCombined(
        MessagePortInputFormatCombined message, Void arg)
    {
        var newFormat = message.dataSetPointer == 0 ? null : ReadFormat(message);
        var oldFormat = InputFormatCombined;
        valueByMode.Clear();
        InputFormat = null;
        InputFormatCombined = newFormat;
        foreach (var observer in observers)
            (observer as IKivoGeneralServiceDelegate)?.DidUpdateInputFormatCombined(this, oldFormat, newFormat);
    }

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortValueCombined(
        MessagePortValueCombined message, Void arg)
    {
        if (InputFormatCombined == null)
        {
            Logger.Error($"Received PortValueCombined on port {message.portID} while not in a combined mode.");
            return;
        }

        try
        {
            Read(message, InputFormatCombined.ModeDataSets);
        }
        catch (Exception error)
        {
            Logger.Error(
                $"Invalid PortValueCombined data on port {message.portID}: {error.Message} "
                + $"on data: {BitConverter.ToString(message.rawInputValues)} bitmask={message.datasetBitmask}");
        }
    }

    private KivoInputFormatCombined ReadFormat(MessagePortInputFormatCombined message)
    {
        var index = (int)message.CombinationIndex();
        var modes = ModeInformation.AllowedModeCombinations![index];
        return new KivoInputFormatCombined(
            message.portID, index, message.MultiUpdateEnabled(), modes, pendingModeDatasets);
    }

    /// <summary>A message carries only the numbers that changed; the others keep their last value.</summary>
    private void Read(MessagePortValueCombined message, ModeDataSet[] dataSets)
    {
        // Unlike any other number, the mask comes with its high byte first.
        var mask = BinaryPrimitives.ReverseEndianness(message.datasetBitmask);
        var reader = new ByteReader(message.rawInputValues);
        var readingByMode = new float[]?[ModeInformation.ModeCount];
        for (var i = 0; mask >> i != 0; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;
            var (mode, dataSet) = dataSets[i];
            var information = modeInformationForModeNo(mode) ?? throw new ArgumentException($"Mode not known: {mode}");
            var value = ReadDataSet(ref reader, information.ValueFormatDataSetType);
            var reading = readingByMode[mode] ??= CopyLastReading(information);
            reading[dataSet] = value;
        }

        for (var mode = 0; mode < readingByMode.Length; mode++)
        {
            if (readingByMode[mode] is { } reading)
                UpdateValueAndNotify(mode, MakeKivoValue(modeInformationForModeNo(mode)!, reading, message.rawInputValues));
        }

        if (reader.Remaining > 0)
            throw new ArgumentException($"Extra data in PortValueCombined message: {reader.Remaining} bytes");
    }

    private float[] CopyLastReading(KivoModeInformation mode)
    {
        var reading = new float[mode.ValueFormatDataSetCount];
        var last = ValueForMode(mode.Number)?.RawValues ?? [];
        last.AsSpan(0, Math.Min(last.Length, reading.Length)).CopyTo(reading);
        return reading;
    }

    private void SendResetCombinedMode() => SendMessage(new MessagePortInputFormatSetupCombined(
        KivoDevice.HubID, PortID, PortInputFormatSetupCombinedSubCommandTypeEnum.RESET, []));
}
