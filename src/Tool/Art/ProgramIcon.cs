/*
 * Rasterises the shipped AppIcon.svg once per entry of Sizes and packs the PNGs into one ICO file.
 * Pack writes the header, then one directory entry per picture, then the pictures themselves.
 * Entries and pictures must keep the order of Sizes, because they are paired by position.
 */
using Engine.Drawing;
using Engine.Files;

namespace Tool.Art;

/// <summary>The app's icon once more, in the sizes and the format in which Windows shows a program's file.</summary>
internal static class ProgramIcon
{
    private const int HeaderSize = 6;
    private const int EntrySize = 16;

    private static readonly int[] Sizes = [16, 24, 32, 48, 64, 256];

    public static ArtFile File
    {
        get
        {
            var drawing = VectorTexture.Decode(System.IO.File.ReadAllBytes(Path.Combine(Folders.Shipped("resources"), "AppIcon.svg")), "AppIcon")!;
            return new ArtFile("AppIcon.ico", Pack(Array.ConvertAll(Sizes, size => drawing.Raster(size, size).ToPng())));
        }
    }

    private static byte[] Pack(byte[][] pictures)
    {
        var packed = new MemoryStream();
        using var writer = new BinaryWriter(packed);
        writer.Write((short)0);
        writer.Write((short)1);
        writer.Write((short)pictures.Length);

        // Offsets count from the start of the file, so the first picture lies behind the whole
        // directory: six pictures give 6 + 16 * 6 = 102. Each entry then moves the place on by its
        // picture's length.
        var place = HeaderSize + EntrySize * pictures.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            // A byte holds no 256: that is written as 0.
            writer.Write((byte)size);
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }

        Array.ForEach(pictures, writer.Write);
        return packed.ToArray();
    }
}
