/*
 * Takes each message from the app and passes it, by its type byte, to the part of the session that
 * answers it. Receive reads the header and Answer picks the case; both use the same reader by
 * reference, so a handler goes on where the last read stopped. Replies go out through one shared
 * writer. A BadMessageException thrown anywhere on this path ends in Receive as an error message
 * to the app. Between messages, Advance gives properties, alerts and ports their turn to report.
 */
using System.Text;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;
using StandIns.Hubs.Ports;

namespace StandIns.Hubs;

/// <summary>Answers the app's messages, in the order in which they come, and reports by itself what the app asked for.</summary>
internal sealed class HubSession : ISession
{
    private static readonly byte[] BootWord = Encoding.ASCII.GetBytes("NIT7-Kzql");

    private readonly SimulatedHub hub;
    private readonly MessageWriter writer;
    private readonly HubProperties properties;
    private readonly HubAlerts alerts;
    private readonly PortDescriber describer;

    public HubSession(SimulatedHub hub, MessageWriter writer, IEnumerable<IoDevice> devices)
    {
        this.hub = hub;
        this.writer = writer;
        properties = new HubProperties(hub, writer);
        alerts = new HubAlerts(hub.State, writer);
        describer = new PortDescriber(writer);
        // The layout is looked up once, from the firmware at this moment, so a change of firmware
        // during the session doesn't renumber its ports.
        Ports = new PortBoard(hub.State, hub.Model.LayoutOf(hub.State.Firmware), writer);
        foreach (var device in devices)
            Ports.Attach(device);
    }

    public PortBoard Ports { get; }

    public void Announce(HubAction action) => writer.Begin(MessageType.Action).Byte((int)action).Send();

    public void Advance()
    {
        properties.Advance();
        alerts.Advance();
        Ports.Advance();
    }

    public void Receive(ReadOnlySpan<byte> message)
    {
        var reader = new MessageReader(message);
        // Declared outside the try so that the error reply can name it; it stays 0 when the
        // message ends before its type.
        MessageType type = default;
        try
        {
            // Skips the length and the hub's number, one byte each, to reach the type.
            reader.UInt16();
            type = (MessageType)reader.Byte();
            Answer(type, ref reader);
        }
        catch (BadMessageException error)
        {
            // The reply names the type that failed and the reason. For example, 03 00 02 is an
            // action without its action byte: the reader throws InvalidUse, and 05 00 05 02 06
            // goes back.
            writer.Begin(MessageType.Error).Byte((int)type).Byte((int)error.Kind).Send();
        }
    }

    private void Answer(MessageType type, ref MessageReader message)
    {
        switch (type)
        {
            case MessageType.Property:
                properties.Answer(ref message);
                break;
            case MessageType.Action:
                Act((HubAction)message.Byte());
                break;
            case MessageType.Alert:
                alerts.Answer(ref message);
                break;
            // The rest has to match to its last byte; otherwise the message falls through to the
            // default case and is answered as not recognized.
            case MessageType.BootMode when message.Rest.SequenceEqual(BootWord):
                GoIntoBootMode();
                break;
            case MessageType.PortInformationRequest:
                describer.Describe(Ports[message.Byte()], (PortInformation)message.Byte());
                break;
            case MessageType.ModeInformationRequest:
                // Arguments are evaluated from left to right, so the reads follow the order of the
                // bytes: port, mode, kind of information.
                describer.Describe(Ports[message.Byte()], message.Byte(), (ModeInformation)message.Byte());
                break;
            case MessageType.SingleFormatSetup:
                Ports[message.Byte()].Reports.SetUpMode(ref message);
                break;
            case MessageType.CombinedFormatSetup:
                Ports[message.Byte()].Reports.SetUpCombination(ref message);
                break;
            case MessageType.PairSetup:
                SetUpPair(ref message);
                break;
            case MessageType.Command:
                var port = Ports[message.Byte()];
                // Any of the high four bits makes the command immediate: 0x11 replaces a run under
                // way, while 0x01 waits for it to end.
                var isImmediate = (message.Byte() & 0xF0) != 0;
                port.Commands.Take((Command)message.Byte(), isImmediate, ref message);
                break;
            default:
                throw new BadMessageException(ErrorKind.CommandNotRecognized);
        }
    }

    private void GoIntoBootMode()
    {
        if (!hub.State.Update.Admit())
            return;
        // A refusal reaches the app as an InvalidUse error, and the hub stays out of boot mode.
        if (hub.State.Update.TakeRefusal())
            throw new BadMessageException();

        Announce(HubAction.WillGoIntoBootMode);
        hub.GoIntoBootMode();
    }

    private void Act(HubAction action)
    {
        switch (action)
        {
            case HubAction.SwitchOff:
                hub.SwitchOff();
                break;
            case HubAction.Disconnect:
                // Goes out before the hub disconnects, while there is still a connection to carry
                // it.
                Announce(HubAction.WillDisconnect);
                hub.Disconnect();
                break;
            case HubAction.Restart:
                Announce(HubAction.WillDisconnect);
                hub.Restart();
                break;
            case HubAction.ShowBusy or HubAction.ShowReady:
                hub.State.IsBusy = action == HubAction.ShowBusy;
                break;
            // Accepted without effect or reply; without this case the app would get an error for
            // them.
            case HubAction.SwitchPortsOn or HubAction.SwitchPortsOff:
                break;
            default:
                throw new BadMessageException(ErrorKind.CommandNotRecognized);
        }
    }

    private void SetUpPair(ref MessageReader message)
    {
        // Joining is followed by two port numbers, splitting by one, so the second is read only
        // when joining.
        var isJoining = message.Byte() != 0;
        var port = Ports[message.Byte()];
        if (isJoining)
            Ports.Join(port, Ports[message.Byte()]);
        else
            Ports.Split(port);
    }
}
