using Pivra.Ble;
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace KivoDeviceSDK;

public partial class KivoService
{
    private const string ResetState = "4411AA";

    /// <summary>Keeps the packets of ports apart from all others.</summary>
    private const int FirstPacketGroup = 100;

    /// <inheritdoc cref="ServiceCommandTracker.OldestUnanswered"/>
    public long? OldestUnansweredCommand => commandTracker.OldestUnanswered;

    public void SendCommand(KivoServiceCommand command) => SendCommand(command, null);

    public void SendCommand(KivoServiceCommand command, Action<bool>? completionAction)
    {
        completionAction ??= static _ => { };
        if (!Device.IsAttached(this))
        {
            // No hub would ever tell how it ended.
            Logger.Warn($"{ServiceName} on port {PortID} is no longer attached - will not send command");
            completionAction(false);
            return;
        }

        if (!command.ExecuteImmediately && !commandTracker.HasRoomForMoreQueued)
        {
            Logger.Error("Service command queue is full - will not send command");
            completionAction(false);
            OnSendBufferFull?.Invoke(0);
            return;
        }

        var message = command.AsMessage(KivoDevice.HubID, PortID);
        var dropFeedback = new ObservablePacketDropFeedback();
        commandTracker.CommandSent(command.RequestFeedback ? completionAction : static _ => { }, dropFeedback, Device.NumberCommand());
        var flags = command.GoesFirst ? SendFlags.NonReplaceable : SendFlags.None;
        SendMessage(message, new PacketDroppingInfo(ConnectInfo.PortID + FirstPacketGroup, dropFeedback, flags));
        if (!command.RequestFeedback)
            completionAction(true);
    }

    public void SendResetStateRequest() => SendCommand(new WriteDataDirectCommand { HexDataString = ResetState });

    /// <summary>Takes the hub's report on the port's commands.</summary>
    public void DidReceiveFeedback(byte feedback) => commandTracker.FeedbackReceived(feedback);

    /// <inheritdoc cref="ServiceCommandTracker.CommandRefused"/>
    public void DidRefuseCommand() => commandTracker.CommandRefused();

    /// <summary>Gives up the commands under way.</summary>
    public void ResetCommandQueue()
    {
        setUps.Clear();
        commandTracker.Clear();
    }

    private void ServiceDidBecomeReadyForNextCommand() => OnReadyForNextCommand?.Invoke();

    /// <summary>Writes bytes as they are.</summary>
    public sealed class WriteDataDirectCommand : KivoServiceCommand
    {
        public string HexDataString { get; set; } = "";

        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.AllEvenUnknown;

        public override CommandPayload MakeCommandPayload() => new(
            PortOutputCommandSubCommandTypeEnum.DIRECT_WRITE, ProtocolUtils.HexstringToByteArray(HexDataString, 0, 0));
    }

    /// <summary>Writes bytes as they are to a mode.</summary>
    public sealed class WriteDataDirectForModeCommand : KivoServiceCommand
    {
        public string HexDataString { get; set; } = "";

        public int Mode { get; set; }

        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.AllEvenUnknown;

        public override CommandPayload MakeCommandPayload() =>
            WriteMode((byte)Mode, ProtocolUtils.HexstringToByteArray(HexDataString, 0, 0));
    }
}
