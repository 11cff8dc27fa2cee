/*
 * Answers, under a registered class name, the calls of a native helper that lists a zip archive's
 * entries as JSON. SetApplication has to come before ListAllFilesInZip, which throws otherwise.
 */
using System.IO.Compression;
using System.Text.Json;
using Engine.Platform;

namespace StandIns.Archives;

/// <summary>Stands in for the device's helper that lists the files of the installed package.</summary>
public sealed class ArchiveUtil
{
    private const string ClassName = "com.pivra.util.ArchiveUtil";

    private object? application;

    public static void Register(NativeClasses nativeClasses) => nativeClasses.Register(ClassName, new ArchiveUtil());

    public ArchiveUtil GetInstance() => this;

    public void SetApplication(object newApplication) => application = newApplication;

    public string ListAllFilesInZip(string archivePath)
    {
        if (application is null)
            throw new InvalidOperationException("setApplication must come before any listing.");

        using var archive = ZipFile.OpenRead(archivePath);
        // Select is lazy, so the names are read during serialization, while the archive is still
        // open. Two entries give {"files":["a.txt","b/c.txt"]}.
        return JsonSerializer.Serialize(new { files = archive.Entries.Select(entry => entry.FullName) });
    }
}
