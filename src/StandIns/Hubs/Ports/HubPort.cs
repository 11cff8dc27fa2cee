using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Ports;

/// <summary>An occupied port: its device, what the app hears of it and what it has been told to do.</summary>
internal sealed class HubPort(int number, IoDevice device, MessageWriter writer)
{
    public int Number => number;

    public IoDevice Device => device;

    public Reports Reports { get; } = new(number, device, writer);

    public CommandQueue Commands { get; } = new(number, device, writer);

    /// <summary>The two ports that a pair joins.</summary>
    public (HubPort First, HubPort Second)? Joined { get; init; }

    public bool Joins(HubPort port) => Joined is { } joined && (joined.First == port || joined.Second == port);

    public void Announce()
    {
        var message = writer.Begin(MessageType.AttachedIo).Byte(number);
        if (Joined is { } joined)
            message.Byte((int)PortEvent.PairAttached).UInt16((int)device.Kind.Type).Byte(joined.First.Number).Byte(joined.Second.Number).Send();
        else
            message.Byte((int)PortEvent.Attached).UInt16((int)device.Kind.Type).Revision(IoKind.Revision).Revision(IoKind.Revision).Send();
    }

    public void TakeLeave() => writer.Begin(MessageType.AttachedIo).Byte(number).Byte((int)PortEvent.Detached).Send();

    public void Advance()
    {
        Commands.Advance();
        Reports.Advance();
    }
}
