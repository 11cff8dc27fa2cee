using System.Buffers.Binary;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs;

/// <summary>
/// Speaks for a hub that waits for new firmware. Its messages have no head: they begin with their type, and an answer
/// has the type of its request.
/// </summary>
internal sealed class BootLoaderSession(SimulatedHub hub, MessageWriter.Sender send) : ISession
{
    private const byte StartFirmware = 0x33;
    private const byte GetInfo = 0x55;
    private const byte Disconnect = 0x88;

    private const uint FlashStart = 0x5000;
    private const uint FlashEnd = 0x3FFFF;

    public static Version Version { get; } = new(1, 0, 0, 0);

    public void Receive(ReadOnlySpan<byte> message)
    {
        switch (message[0])
        {
            case StartFirmware:
                hub.Restart();
                break;
            case GetInfo:
                TellInfo();
                break;
            case Disconnect:
                hub.SwitchOff();
                break;
        }
    }

    public void Advance()
    {
    }

    private void TellInfo()
    {
        Span<byte> info = stackalloc byte[14];
        info[0] = GetInfo;
        RevisionBytes.Write(Version, info[1..]);
        BinaryPrimitives.WriteUInt32LittleEndian(info[5..], FlashStart);
        BinaryPrimitives.WriteUInt32LittleEndian(info[9..], FlashEnd);
        info[13] = hub.Model.SystemType;
        send(info);
    }
}
