/*
 * Answers the app's questions about a port: one overload tells of the port as a whole, the other
 * of a single mode of its device. Both begin a message with the shared writer, repeat the port
 * number and the question, let a switch append the answer and then send it. A question that no
 * case covers throws BadMessageException before Send is reached.
 */
using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Ports;

/// <summary>Tells the app what the modes of a port's device are and how to read them.</summary>
internal sealed class PortDescriber(MessageWriter writer)
{
    private const int TakesWrites = 0x01;
    private const int GivesValues = 0x02;
    private const int CombinesModes = 0x04;
    private const int AbsoluteValues = 0x10;

    public void Describe(HubPort port, PortInformation information)
    {
        if (information == PortInformation.Value)
        {
            // The answer is the port's ordinary value report, so no information message is begun
            // for it.
            port.Reports.TellAll();
            return;
        }

        var kind = port.Device.Kind;
        var answer = writer.Begin(MessageType.PortInformation).Byte(port.Number).Byte((int)information);
        switch (information)
        {
            case PortInformation.Modes:
                // One bit for each mode from the lowest up: four modes give (1 << 4) - 1 = 0x0F.
                var modes = (1 << kind.Modes.Length) - 1;
                // Bits are set as in the mask above: if modes 0 and 2 can be written, the sum is 1
                // + 4 = 5.
                var writtenModes = kind.Modes.Select(static (mode, number) => mode.Write != null ? 1 << number : 0).Sum();
                answer.Byte(Capabilities(kind, writtenModes)).Byte(kind.Modes.Length).UInt16(modes).UInt16(writtenModes);
                break;
            case PortInformation.Combinations:
                foreach (var combination in kind.Combinations)
                    answer.UInt16(combination);
                break;
            default:
                throw new BadMessageException();
        }

        answer.Send();
    }

    public void Describe(HubPort port, int modeNumber, ModeInformation information)
    {
        // A mode number that the device doesn't have finds null here and counts as a bad message.
        var mode = port.Device.Kind.Modes.ElementAtOrDefault(modeNumber) ?? throw new BadMessageException();
        var answer = writer.Begin(MessageType.ModeInformation).Byte(port.Number).Byte(modeNumber).Byte((int)information);
        _ = information switch
        {
            ModeInformation.Name => answer.Text(mode.Name),
            ModeInformation.RawRange or ModeInformation.UnitRange => answer.Single(-mode.Format.Reach()).Single(mode.Format.Reach()),
            ModeInformation.PercentRange => answer.Single(-100).Single(100),
            ModeInformation.Unit => answer.Text(mode.Unit),
            ModeInformation.Mapping => answer.Byte(mode.Write != null ? AbsoluteValues : 0).Byte(AbsoluteValues),
            ModeInformation.Format => answer.Byte(mode.Values.Length).Byte((int)mode.Format).Byte(mode.Format.Figures()).Byte(0),
            _ => throw new BadMessageException(),
        };
        answer.Send();
    }

    private static int Capabilities(IoKind kind, int writtenModes) =>
        GivesValues | (writtenModes != 0 ? TakesWrites : 0) | (kind.Combinations.Count > 0 ? CombinesModes : 0);
}
