using Pivra;
using Pivra.Ble.Messages.Hub.Dynamics;
using static KivoDeviceSDK.KivoInputFormat;

namespace KivoDeviceSDK;

public partial class KivoService
{
    private readonly PacedSetUps setUps = new(App.World.Clock);

    /// <summary>What it was told last. The hub may not have confirmed it yet.</summary>
    private (int Mode, bool NotificationsEnabled) wanted;

    public KivoInputFormat? InputFormat { get; private set; }

    /// <summary>Counts the input formats that it was given. <see cref="IsSetUp"/> tells when the hub is through with one.</summary>
    public long NewestSetUp => setUps.Newest;

    public KivoInputFormat DefaultInputFormat => new(
        ConnectInfo.PortID,
        ConnectInfo.Type,
        DefaultModeNumber,
        DefaultInputFormatDelta,
        DefaultInputFormatUnit,
        DefaultInputFormatEnableNotifications);

    protected virtual int DefaultModeNumber => 0;

    protected virtual int DefaultInputFormatDelta => 1;

    protected virtual InputFormatUnit DefaultInputFormatUnit => InputFormatUnit.JovInputFormatUnitSI;

    protected virtual bool DefaultInputFormatEnableNotifications => true;

    private KivoInputFormat PresentFormat => InputFormat ?? DefaultInputFormat;

    public bool IsSetUp(long setUp) => setUps.IsOver(setUp);

    public void UpdateInputFormat(KivoInputFormat inputFormat)
    {
        Logger.Debug($"Sending new input format for {ioType} with connect ID: {PortID}");
        if (inputFormat is null)
            throw new ArgumentException("InputFormat is null");

        SetUp(inputFormat.Mode, inputFormat.DeltaInterval, inputFormat.NotificationsEnabled);
    }

    /// <summary>Has one that reports another mode report its own again.</summary>
    public void RestoreInputFormat()
    {
        if (wanted.NotificationsEnabled && wanted.Mode != DefaultModeNumber)
            UpdateInputFormat(DefaultInputFormat);
    }

    public void UpdateCurrentInputFormatWithNewMode(int mode) =>
        SetUp(mode, PresentFormat.DeltaInterval, PresentFormat.NotificationsEnabled);

    public void UpdateCurrentInputFormatWithNewDeltaInterval(int deltaInterval) =>
        SetUp(PresentFormat.Mode, deltaInterval, PresentFormat.NotificationsEnabled);

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortInputFormatSingle(
        MessagePortInputFormatSingle message, Void arg)
    {
        valueByMode.Clear();
        InputFormatCombined = null;
        var oldFormat = InputFormat;
        var newFormat = new KivoInputFormat(
            ConnectInfo.PortID,
            ConnectInfo.Type,
            message.mode,
            (int)message.deltaInterval,
            InputFormatUnit.JovInputFormatUnitRaw,
            message.notificationEnabled);
        InputFormat = newFormat;
        foreach (var observer in observers)
            (observer as IKivoGeneralServiceDelegate)?.DidUpdateInputFormat(this, oldFormat, newFormat);
        setUps.Confirm();
    }

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortInputFormatSetupSingle(
        MessagePortInputFormatSetupSingle message, Void arg) => KivoDevice.ProtocolErrorS(message);

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortInputFormatSetupCombined(
        MessagePortInputFormatSetupCombined message, Void arg) => KivoDevice.ProtocolErrorS(message);

    void MessagePortDynamicsRelated_Visitor<Void>.handle_MessagePortOutputCommand(
        MessagePortOutputCommand message, Void arg) => KivoDevice.ProtocolErrorS(message);

    private void SetUp(int mode, int deltaInterval, bool notificationsEnabled)
    {
        if (mode < 0)
            throw new ArgumentException("Negative mode number");
        if (deltaInterval < 0)
            throw new ArgumentException("Negative delta interval");

        wanted = (mode, notificationsEnabled);
        setUps.Send(() =>
        {
            if (InputFormatCombined != null)
                SendResetCombinedMode();
            SendMessage(new MessagePortInputFormatSetupSingle(
                KivoDevice.HubID, PortID, (uint)mode, (uint)deltaInterval, notificationsEnabled));
        });
    }
}
