using Kivo.Logger;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;
using static Pivra.Ble.Messages.Hub.Dynamics.PortInputFormatSetupCombinedSubCommandTypeEnum;

namespace KivoDeviceSDK;

/// <summary>
/// Collects the modes that a service shall report together, and makes the messages that ask the hub for it. The hub has
/// to allow the combination.
/// </summary>
internal sealed class CombinedModeBuilder(IKivoService service)
{
    private const int MAXIMUM_MODE_DATA_SET_CONFIGURATIONS = 16;
    private const int MAXIMUM_SUPPORTED_MODE_NUMBER = 15;
    private const int MAXIMUM_SUPPORTED_DATA_SET_NUMBER = 15;

    private static readonly ILog Logger = LogManager.GetLogger<CombinedModeBuilder>();

    /// <summary>In the order in which the hub will deliver them.</summary>
    private readonly List<CombinedModeConfiguration> dataSets = [];

    private bool enableCombinedModeMultiUpdate;
    private uint includedModesMask;

    /// <param name="updateTrigger">Whether a change of the mode's first number makes the hub report.</param>
    public void AddMode(int modeNo, int deltaInterval, bool updateTrigger)
    {
        if (service.modeInformationForModeNo(modeNo) is not { } mode)
        {
            Logger.Error($"No Mode Information found for service {service.ServiceName} mode number {modeNo}");
            return;
        }

        if (modeNo > MAXIMUM_SUPPORTED_MODE_NUMBER)
        {
            Logger.Error($"Cannot include mode number {modeNo} in a combined mode - mode number is too high");
            return;
        }

        if ((includedModesMask & MaskOf(modeNo)) != 0)
        {
            Logger.Warn(
                $"Mode/DataSet configuration for mode {modeNo} already present. Overwritten. "
                + "Consider performing reset if new setup should be initiated.");
            dataSets.RemoveAll(dataSet => dataSet.modeNo == modeNo);
        }

        for (var i = 0; i < mode.ValueFormatDataSetCount && i <= MAXIMUM_SUPPORTED_DATA_SET_NUMBER; i++)
        {
            if (dataSets.Count == MAXIMUM_MODE_DATA_SET_CONFIGURATIONS)
            {
                Logger.Error(
                    $"Maximum of {MAXIMUM_MODE_DATA_SET_CONFIGURATIONS} Mode/DataSet combinations reached! "
                    + "No more configurations allowed. Perform reset to initiate new setup.");
                return;
            }

            includedModesMask |= MaskOf(modeNo);
            var dataSet = new CombinedModeConfiguration((uint)modeNo, (uint)i, (uint)deltaInterval);
            if (updateTrigger && i == 0)
                AddTrigger(dataSet);
            else
                dataSets.Add(dataSet);
        }
    }

    /// <returns>The first combination that the hub allows and that has all the modes, or none.</returns>
    public int? FindCombinedModeIndex()
    {
        if (service.ModeInformation.AllowedModeCombinationMasks is not { } masks)
        {
            Logger.Error(
                $"Could not combine modes for service {service.ServiceName} since no combinations could be found");
            return null;
        }

        var index = Array.FindIndex(masks, mask => (mask & includedModesMask) == includedModesMask);
        if (index >= 0)
            return index;

        Logger.Error(
            "No valid allowed combination of modes matches the configured one "
            + $"(mask={includedModesMask:X}) for the service {service.ServiceName}.");
        return null;
    }

    /// <returns>None when the hub doesn't allow the combination.</returns>
    public List<KivoMessage>? BuildMessageSequence()
    {
        if (FindCombinedModeIndex() is not { } index)
            return null;

        var portID = (uint)service.ConnectInfo.PortID;
        var unlock = enableCombinedModeMultiUpdate
            ? UNLOCK_AND_START_MULTI_UPDATE_ENABLED
            : UNLOCK_AND_START_MULTI_UPDATE_DISABLED;
        return
        [
            SetUp(LOCK),
            .. dataSets.Select(dataSet => new MessagePortInputFormatSetupSingle(
                KivoDevice.HubID, portID, dataSet.modeNo, dataSet.deltaInterval, notificationEnabled: true)),
            SetUp(SET_MODE_AND_DATA, [(byte)index, .. dataSets.Select(EncodeDataSet)]),
            SetUp(unlock),
        ];

        MessagePortInputFormatSetupCombined SetUp(
            PortInputFormatSetupCombinedSubCommandTypeEnum step, params byte[] data) =>
            new(KivoDevice.HubID, portID, step, data);
    }

    public ModeDataSet[] DataSetOrder() =>
        [.. dataSets.Select(dataSet => new ModeDataSet((byte)dataSet.modeNo, (byte)dataSet.dataSetIndex))];

    private static uint MaskOf(int modeNo) => 1u << modeNo;

    private static byte EncodeDataSet(CombinedModeConfiguration dataSet) =>
        (byte)(dataSet.modeNo << 4 | dataSet.dataSetIndex);

    private void AddTrigger(CombinedModeConfiguration dataSet)
    {
        if (enableCombinedModeMultiUpdate)
            Logger.Warn($"Mode {dataSet.modeNo} has been marked as an update trigger, but one is already present.");
        enableCombinedModeMultiUpdate = true;
        dataSets.Insert(0, dataSet);
    }
}
