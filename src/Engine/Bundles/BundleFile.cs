using System.IO.Compression;
using Engine.Resources;

namespace Engine.Bundles;

/// <summary>
/// What a bundle's file holds. It is a zip archive whose comment is the bundle's name and whose entries are the assets'
/// sources, each under its full path.
/// </summary>
internal sealed record BundleFile(string Name, PackagedFile[] Files)
{
    /// <exception cref="InvalidDataException">The bytes are no bundle.</exception>
    public static BundleFile Unpack(byte[] bytes)
    {
        using var archive = new ZipArchive(new MemoryStream(bytes));
        return new BundleFile(archive.Comment, [.. archive.Entries.Select(Unpack).OrderBy(file => file.Path, StringComparer.OrdinalIgnoreCase)]);
    }

    private static PackagedFile Unpack(ZipArchiveEntry entry)
    {
        using var packed = entry.Open();
        var content = new byte[entry.Length];
        packed.ReadExactly(content);
        return new PackagedFile(entry.FullName, () => content);
    }
}
