using System.Buffers.Binary;
using Engine.Files;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Updates;

/// <summary>
/// Firmware for simulated hubs, and for no others: there is no program in it. It begins with a mark, the CRC-32 of all
/// that follows that, its length, its version and the type of hub; the rest is there to take time.
/// </summary>
public static class FirmwareImage
{
    public const int SmallestSize = SystemTypeAt + 1;
    public const int UsualSize = 16 * 1024;

    private const int CrcAt = 8;
    private const int LengthAt = 12;
    private const int VersionAt = 16;
    private const int SystemTypeAt = 20;

    /// <summary>
    /// What a new <see cref="HubModel.Hub64"/> runs. It would wreck a real hub, so it lies where the app doesn't look: whoever
    /// gives the app simulated hubs hands it this too.
    /// </summary>
    public static Uri Shipped => new(FileUrl.OfFolder(Folders.Shipped("simulated")) + FileName(HubModel.Hub64, HubModel.Hub64.Firmware));

    private static ReadOnlySpan<byte> Mark => "NOT REAL"u8;

    public static string FileName(HubModel model, Version version) =>
        $"Simulated{model.Name}_{version.Major}_{version.Minor}_{version.Build:D2}_{version.Revision:D4}";

    /// <summary>In the form that this model takes.</summary>
    /// <param name="size">Without what the download over the air puts before it.</param>
    public static byte[] Make(HubModel model, Version version, int size = UsualSize)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(size, SmallestSize);
        var image = new byte[size];
        for (var i = SmallestSize; i < size; i++)
            image[i] = (byte)(i % 251);

        Mark.CopyTo(image);
        BinaryPrimitives.WriteInt32LittleEndian(image.AsSpan(LengthAt), size);
        RevisionBytes.Write(version, image.AsSpan(VersionAt));
        image[SystemTypeAt] = model.SystemType;
        BinaryPrimitives.WriteUInt32LittleEndian(image.AsSpan(CrcAt), Crc32.Of(image.AsSpan(LengthAt)));
        return model.UpdatesWhileConnected ? OverTheAirImage.Wrap(image) : image;
    }

    /// <param name="flash">May go on behind the image.</param>
    /// <returns>None unless it holds a whole and unharmed image for this model.</returns>
    internal static Version? ReadVersion(ReadOnlySpan<byte> flash, HubModel model)
    {
        if (flash.Length < SmallestSize || !flash.StartsWith(Mark) || flash[SystemTypeAt] != model.SystemType)
            return null;

        var length = BinaryPrimitives.ReadInt32LittleEndian(flash[LengthAt..]);
        var isWhole = length >= SmallestSize && length <= flash.Length
            && Crc32.Of(flash[LengthAt..length]) == BinaryPrimitives.ReadUInt32LittleEndian(flash[CrcAt..]);
        return isWhole ? RevisionBytes.Read(flash[VersionAt..]) : null;
    }
}
