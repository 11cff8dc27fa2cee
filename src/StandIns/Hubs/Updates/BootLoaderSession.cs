/*
 * Takes an image in a fixed order: Erase blanks the flash, Initiate announces a length, Program
 * pieces fill it without gaps, and StartFirmware restarts the hub. The fields isBlank and
 * announced keep that order, while FirmwareUpdate holds the stage, the time that work takes and a
 * planned mishap. Finish checks the image and installs its version if it is whole. The written
 * bytes stay until the next erase, so the checksum can still be asked for afterwards.
 */
using System.Buffers.Binary;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Updates;

/// <summary>
/// Speaks for a hub that waits for new firmware. Its messages have no head: they begin with their type, and an answer
/// has the type of its request. Of the pieces of an image only the last is answered.
/// </summary>
internal sealed class BootLoaderSession(SimulatedHub hub, MessageWriter.Sender send) : ISession
{
    private const byte Erase = 0x11;
    private const byte Program = 0x22;
    private const byte StartFirmware = 0x33;
    private const byte Initiate = 0x44;
    private const byte GetInfo = 0x55;
    private const byte GetChecksum = 0x66;
    private const byte GetProtection = 0x77;
    private const byte Disconnect = 0x88;

    private const byte Done = 0;
    private const byte Refused = 1;
    private const byte Unprotected = 0;

    private const uint FlashStart = 0x5000;
    private const uint FlashEnd = 0x3FFFF;
    /// <summary>
    /// Type, length and a four-byte address: 1 + 1 + 4.
    /// </summary>
    private const int HeadOfPiece = 6;

    private const double TimeToErase = 1.5;
    private const double TimeForPiece = 0.0075;

    private readonly FirmwareUpdate update = hub.State.Update;
    private readonly List<byte> written = [];
    /// <summary>
    /// True from the end of an erase until the first piece is written; Initiate is refused without
    /// it.
    /// </summary>
    private bool isBlank;
    /// <summary>
    /// Length of the image under way; 0 means that pieces are ignored.
    /// </summary>
    private uint announced;

    public static Version Version { get; } = new(1, 0, 0, 0);

    /// <summary>
    /// Exclusive or over the written bytes, starting from 0xFF: nothing written gives 0xFF, and the
    /// bytes 1 and 2 give 0xFC.
    /// </summary>
    private byte Checksum => written.Aggregate((byte)0xFF, (sum, next) => (byte)(sum ^ next));

    public void Receive(ReadOnlySpan<byte> message)
    {
        if (!update.Admit())
            return;

        switch (message)
        {
            case [Erase]:
                BeginToErase();
                break;
            case [Initiate, _, _, _, _]:
                Expect(BinaryPrimitives.ReadUInt32LittleEndian(message[1..]));
                break;
            // The length byte counts all but one byte of the message: 14 bytes of data make 20 in
            // all and a length of 19. A message that fits no case gets no answer.
            case [Program, var length, _, _, _, _, ..] when length == message.Length - 1:
                Write(BinaryPrimitives.ReadUInt32LittleEndian(message[2..]), message[HeadOfPiece..]);
                break;
            case [StartFirmware]:
                // A planned refusal marks the hub as erased, so that the restart ends in the boot
                // loader again.
                update.IsErased |= update.TakeRefusal();
                hub.Restart();
                break;
            case [GetInfo]:
                TellInfo();
                break;
            case [GetChecksum]:
                send([GetChecksum, Checksum]);
                break;
            case [GetProtection]:
                send([GetProtection, Unprotected]);
                break;
            case [Disconnect]:
                hub.SwitchOff();
                break;
        }
    }

    /// <summary>
    /// Nothing is reported unasked; the late answer to Erase comes from the update's own Advance.
    /// </summary>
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

    private void BeginToErase()
    {
        if (update.TakeRefusal())
        {
            send([Erase, Refused]);
            return;
        }

        hub.Erase();
        written.Clear();
        announced = 0;
        update.Enter(UpdateStage.Erasing);
        // The answer waits until the 1.5 seconds of work are done. If the connection ends earlier,
        // this action is dropped and isBlank isn't set by it.
        update.Work(TimeToErase, () =>
        {
            isBlank = true;
            update.Enter(UpdateStage.Loading);
            send([Erase, Done]);
        });
    }

    private void Expect(uint length)
    {
        // The refusal is asked for first, so this request uses it up even if another condition
        // fails. The range holds 0x3FFFF - 0x5000 + 1 = 241664 bytes, and an odd length is
        // refused.
        var isWelcome = !update.TakeRefusal() && isBlank && length is > 0 and <= FlashEnd - FlashStart + 1 && length % 2 == 0;
        announced = isWelcome ? length : 0;
        if (!isWelcome)
            update.Enter(UpdateStage.Waiting);
        send([Initiate, isWelcome ? Done : Refused]);
    }

    /// <summary>A piece that doesn't follow the one before, or that is more than was announced, ends the image where it is.</summary>
    private void Write(uint address, ReadOnlySpan<byte> piece)
    {
        if (announced == 0)
            return;
        // The first piece belongs at 0x5000; after 14 bytes the next belongs at 0x500E.
        if (address != FlashStart + written.Count || written.Count + piece.Length > announced)
        {
            Finish();
            return;
        }

        isBlank = false;
        written.AddRange(piece);
        // A refusal spoils the data here instead of giving an answer: the lowest bit of the
        // piece's last byte flips. An empty piece leaves the refusal for a later one.
        if (!piece.IsEmpty && update.TakeRefusal())
            written[^1] ^= 1;
        update.Enter(UpdateStage.Loading, (float)written.Count / announced);
        update.Work(TimeForPiece);
        if (written.Count == announced)
            Finish();
    }

    private void Finish()
    {
        // Pieces that still arrive are ignored until a new length is accepted.
        announced = 0;
        if (FirmwareImage.ReadVersion([.. written], hub.Model) is { } version)
        {
            hub.Install(version);
            update.Enter(UpdateStage.Loaded, 1);
        }
        else
        {
            update.Enter(UpdateStage.Waiting);
        }

        Span<byte> result = [Program, Checksum, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32LittleEndian(result[2..], written.Count);
        send(result);
    }
}
