using System.IO.Compression;
using Programming.Persistence;

namespace Kivo.Sync;

/// <summary>A project on its way: a zip archive with the ending ".bst". Of all that a project holds, only its JSON files travel.</summary>
public static class ProjectArchive
{
    public const int MostEntries = 4096;

    /// <summary>Of all files together, unpacked.</summary>
    public const int MostBytes = 32 * 1024 * 1024;

    public static bool IsJsonFile(string name) => Path.GetExtension(name) == ".json";

    /// <returns>The path of the archive, which lies beside the folder and holds all of it.</returns>
    public static string CreateBSTFile(string folderPath)
    {
        var path = Path.TrimEndingDirectorySeparator(folderPath) + ".bst";
        SafeFile.Write(path, file => ZipFile.CreateFromDirectory(folderPath, file));
        return path;
    }

    /// <returns>An archive of its folders and JSON files, as Base64.</returns>
    public static string PrepareProjectForSending(string path)
    {
        using var bytes = new MemoryStream();
        using (var whole = ZipFile.OpenRead(path))
        using (var sent = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var entry in whole.Entries.Where(entry => entry.FullName.EndsWith('/') || IsJsonFile(entry.FullName)))
            {
                using var from = entry.Open();
                using var to = sent.CreateEntry(entry.FullName).Open();
                from.CopyTo(to);
            }
        }

        return Convert.ToBase64String(bytes.ToArray());
    }

    /// <summary>Takes the JSON files out of an archive that anybody may have made. What the folder held before is gone.</summary>
    /// <exception cref="InvalidDataException">It is no archive, holds too much, or names a place beyond the folder.</exception>
    public static void Unpack(string archivePath, string folder)
    {
        using var archive = ZipFile.OpenRead(archivePath);
        if (archive.Entries.Count > MostEntries)
            throw new InvalidDataException($"The archive has more than {MostEntries} entries.");

        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);

        var room = MostBytes;
        foreach (var entry in archive.Entries)
        {
            var name = entry.FullName.Replace('\\', '/');
            if (!FolderNames.IsSafe(name))
                throw new InvalidDataException($"The archive's entry '{name}' leads out of its folder.");

            // A journal would be carried out when the folder is opened, and could write any file into it.
            if (IsJsonFile(name) && !Path.GetFileName(name).Equals(PersistenceUtil.UnfinishedSaveFileName, StringComparison.OrdinalIgnoreCase))
                room -= Extract(entry, Path.Combine(folder, name), room);
        }
    }

    /// <summary>It counts what comes, since the sizes that an archive declares may be lies.</summary>
    private static int Extract(ZipArchiveEntry entry, string path, int room)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var from = entry.Open();
        using var to = File.Create(path);
        Span<byte> chunk = stackalloc byte[8192];
        for (var count = from.Read(chunk); count > 0; count = from.Read(chunk))
        {
            if (to.Position + count > room)
                throw new InvalidDataException($"The archive holds more than {MostBytes} bytes.");
            to.Write(chunk[..count]);
        }

        to.Flush(flushToDisk: true);
        return (int)to.Position;
    }
}
