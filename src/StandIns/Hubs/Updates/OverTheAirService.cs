/*
 * Plays the radio chip's side of a firmware download, driven by writes to the over-the-air
 * characteristics that Receive sorts out. An identification sets the announced length, Start asks
 * for block 0, and each block that fits is stored and draws the request for the next. The last one
 * leads to Check, which unwraps the image and reads its version. Enable then installs that version
 * and restarts the hub. The fields carry the progress from one write to the next, and End closes a
 * transfer, whether it failed or not.
 */
using System.Buffers.Binary;
using StandIns.Ble;

namespace StandIns.Hubs.Updates;

/// <summary>
/// The radio chip's own service during one connection. It asks for an image block by block and keeps it beside the firmware
/// that runs, so that a download that breaks off does no harm.
/// </summary>
internal sealed class OverTheAirService(SimulatedHub hub, ILink link)
{
    private const byte GetBlockSize = 0x01;
    private const byte Start = 0x03;
    private const byte Enable = 0x04;
    private const byte GetChip = 0x10;
    private const byte BlockRequest = 0x12;

    /// <summary>
    /// Each block begins with its number, so a write of 244 bytes brings 240 bytes of image.
    /// </summary>
    private const int NumberOfBlock = sizeof(uint);
    /// <summary>
    /// The answer to GetBlockSize holds the size in one byte, so this must not go above 255.
    /// </summary>
    private const int LargestBlock = 244;
    private const int LargestImage = 300 * 1024;
    private const int IdentificationSize = 22;
    private const int LengthInIdentification = 14;

    private const double TimeForBlock = 0.03;

    private readonly FirmwareUpdate update = hub.State.Update;
    private readonly List<byte> received = [];
    private int blockSize = Math.Min(link.LargestWrite, LargestBlock);
    /// <summary>
    /// Zero as long as no image is accepted, and again after End.
    /// </summary>
    private uint announced;
    /// <summary>
    /// Null unless a transfer runs. Start and TakeBlock tell by it whether blocks are due.
    /// </summary>
    private uint? wantedBlock;
    /// <summary>
    /// Outlives End, since Enable comes only after the transfer has closed. A new identification
    /// clears it.
    /// </summary>
    private Version? downloaded;

    /// <summary>
    /// These numbers go out as they are, in block requests and in the answers to Identify and
    /// Enable.
    /// </summary>
    private enum Status : byte
    {
        Success = 0,
        WrongCrc = 1,
        FlashFailure = 2,
        WrongBlock = 3,
        AlreadyStarted = 4,
        NotStarted = 5,
        NotComplete = 6,
        TooBig = 8,
        WrongImage = 9,
        WrongIdentification = 10,
        Refused = 12,
        Complete = 14,
    }

    /// <returns>False when it has no such characteristic.</returns>
    public bool Receive(string service, string characteristic, ReadOnlySpan<byte> data)
    {
        if (GattAddress.OverTheAir.FirstOrDefault(address => address.Matches(service, characteristic)) is not { } target)
            return false;
        // A write that isn't admitted goes unanswered, but the characteristic exists, so the
        // result is still true.
        if (!update.Admit())
            return true;

        if (target == GattAddress.ImageIdentification)
            Identify(data);
        else if (target == GattAddress.ImageBlock)
            TakeBlock(data);
        else
            Obey(data);
        return true;
    }

    private void Obey(ReadOnlySpan<byte> command)
    {
        // The patterns match commands of exactly one byte. Anything longer or unknown gets no
        // answer.
        switch (command)
        {
            case [GetChip]:
                Answer([GetChip, 0, 0, 0, hub.Model.SystemType]);
                break;
            case [GetBlockSize]:
                blockSize = Math.Min(link.LargestWrite, LargestBlock);
                Answer([GetBlockSize, (byte)blockSize, 0]);
                break;
            // A Start during a transfer doesn't just fail: End drops that transfer too, and a new
            // identification is needed.
            case [Start] when announced == 0 || wantedBlock != null:
                End(announced == 0 ? Status.NotStarted : Status.AlreadyStarted);
                break;
            case [Start]:
                Ask(0);
                break;
            case [Enable]:
                Answer([Enable, (byte)EnableImage()]);
                break;
        }
    }

    /// <summary>Begins anew, whatever was under way.</summary>
    private void Identify(ReadOnlySpan<byte> identification)
    {
        var isKnown = identification.Length == IdentificationSize && identification.StartsWith(OverTheAirImage.Identification);
        var length = isKnown ? BinaryPrimitives.ReadUInt32LittleEndian(identification[LengthInIdentification..]) : 0;
        // The refusal is asked for first, so it is taken whatever the length. Zero stands for a
        // wrong size, a wrong beginning and an announced length of zero alike.
        var status = length switch
        {
            _ when update.TakeRefusal() => Status.Refused,
            0 => Status.WrongIdentification,
            > LargestImage => Status.TooBig,
            _ => Status.Success,
        };
        (announced, wantedBlock, downloaded) = (status == Status.Success ? length : 0, null, null);
        received.Clear();
        update.Enter(UpdateStage.None);
        GattAddress.ImageIdentification.Notify(link, [(byte)status]);
    }

    private void TakeBlock(ReadOnlySpan<byte> block)
    {
        // The last block is shorter. With 500 bytes announced and blocks of 244, the first two
        // bring 240 each, and the third must have 4 + 500 - 480 = 24 bytes.
        var expected = Math.Min(blockSize, NumberOfBlock + announced - received.Count);
        if (wantedBlock is not { } wanted)
        {
            End(Status.NotStarted);
        }
        else if (block.Length != expected || BinaryPrimitives.ReadUInt32LittleEndian(block) != wanted)
        {
            End(Status.WrongBlock);
        }
        else if (update.TakeRefusal())
        {
            End(Status.FlashFailure);
        }
        else
        {
            received.AddRange(block[NumberOfBlock..]);
            // The wanted number moves on only when Ask runs, as the work's follow-up.
            update.Work(TimeForBlock, received.Count < announced ? () => Ask(wanted + 1) : Check);
        }
    }

    private void Check()
    {
        var firmware = OverTheAirImage.Unwrap([.. received]);
        downloaded = FirmwareImage.ReadVersion(firmware, hub.Model);
        // The checksum is judged before the version, so a harmed image is reported as WrongCrc and
        // not as WrongImage.
        End(firmware == null ? Status.WrongCrc : downloaded == null ? Status.WrongImage : Status.Complete);
    }

    private Status EnableImage()
    {
        // Without a download the refusal isn't taken and stays for later. A refused Enable keeps
        // the download, so it can be tried again.
        if (downloaded == null || update.TakeRefusal())
        {
            update.Enter(UpdateStage.None);
            return downloaded == null ? Status.NotComplete : Status.Refused;
        }

        hub.Install(downloaded);
        update.Enter(UpdateStage.Loaded, 1);
        hub.Restart();
        return Status.Success;
    }

    private void Ask(uint block)
    {
        wantedBlock = block;
        update.Enter(UpdateStage.Loading, (float)received.Count / announced);
        Report(Status.Success, block);
    }

    private void End(Status status)
    {
        // This must come before the fields are cleared. It reports the number after the last one
        // wanted, such as 3 when block 2 was the last, or 0 when none was asked for.
        Report(status, wantedBlock + 1 ?? 0);
        (announced, wantedBlock) = (0, null);
        // After a complete download the stage stays at Loading until EnableImage moves it on.
        if (status != Status.Complete)
            update.Enter(UpdateStage.None);
    }

    private void Report(Status status, uint block)
    {
        Span<byte> request = [BlockRequest, (byte)status, 0, 0, 0, 0];
        BinaryPrimitives.WriteUInt32LittleEndian(request[2..], block);
        Answer(request);
    }

    private void Answer(ReadOnlySpan<byte> message) => GattAddress.ImageControl.Notify(link, message);
}
