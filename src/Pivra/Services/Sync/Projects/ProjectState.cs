using System.Security.Cryptography;
using System.Text;
using Halix;
using Kivo.Sync;
using Programming;
using Programming.Persistence;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>All of a project that travels, as it was at one moment, and the changes that synchronisation makes to its folder.</summary>
internal sealed class ProjectState
{
    private const int RememberedUploads = 16;

    private readonly SortedDictionary<string, string> texts = new(StringComparer.Ordinal);

    /// <exception cref="Exception">It can't be read, or has no record.</exception>
    public ProjectState(string folderPath)
    {
        // Opening it finishes a save that was cut off.
        Folder = new SorelProjectFolder(folderPath, isReadOnly: false);
        Record = Folder.PivraProjectMetaData ?? throw new InvalidDataException($"The project in {folderPath} has no sync record.");
        Mark = CloudMark.Of(Folder);
        foreach (var path in Directory.EnumerateFiles(folderPath, "*", SearchOption.AllDirectories).Where(ProjectArchive.IsJsonFile))
            texts[Path.GetRelativePath(folderPath, path).Replace('\\', '/')] = File.ReadAllText(path);

        texts.Remove(PivraProjectMetaDataFileName);
        var all = string.Join('\0', texts.Select(file => file.Key + '\0' + file.Value).Append(Record.icon));
        Fingerprint = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all)));
    }

    public SorelProjectFolder Folder { get; }

    public PivraProjectMetaData Record { get; }

    public CloudMark? Mark { get; }

    /// <summary>Of all that a child can change. The record's date and author are no part of it.</summary>
    public string Fingerprint { get; }

    public bool IsOpen => ZIBHub.Instance?.CurrentProjectPath is { } open && Path.GetFullPath(open) == Path.GetFullPath(Folder.FolderPath);

    /// <summary>None when the folder is gone.</summary>
    public static ProjectState? At(string folderPath) => Directory.Exists(folderPath) ? new ProjectState(folderPath) : null;

    /// <summary>First lets the record's date tell of saves since the last transfer.</summary>
    /// <returns>More than zero when it is to go up, less when the cloud's is to come down.</returns>
    public int LeadOver(ProjectModel? cloudCopy)
    {
        var hasChanged = Mark is not null && Mark.Agreed != Fingerprint;
        if (hasChanged)
            Record.UpdateModificationDate(TextOf(LatestChangeAfter(Mark!.Date)));

        if (cloudCopy is null)
            return 1;
        if (Mark is not null && !hasChanged)
            return Mark.Date.CompareTo(DateOf(cloudCopy.ModificationDate));
        if (CompareDate(Record, cloudCopy) is var lead && (lead != 0 || !hasChanged))
            return lead;

        // Within one second: what has never been sent must leave, and else only the cloud's copy can tell whether it has arrived.
        return Mark!.Sent.Contains(Fingerprint) ? -1 : 1;
    }

    public void NoteSending()
    {
        var mark = Mark ?? new CloudMark { Id = Record.id };
        if (!mark.Sent.Contains(Fingerprint))
            Folder.SaveText(CloudMark.FileName, (mark with { Sent = [.. mark.Sent.TakeLast(RememberedUploads), Fingerprint] }).ToJson());
    }

    /// <summary>The cloud holds that state under that date. If the project has moved on since, it is dated later.</summary>
    public void NoteInCloud(string fingerprint, DateTime date)
    {
        Record.modificationDate = TextOf(fingerprint == Fingerprint ? date : LatestChangeAfter(date));
        WholeSave.Write(Folder, Bookkeeping(Record, fingerprint, date));
    }

    /// <summary>Takes over the other's JSON files and drops its own, all at once. Other files stay.</summary>
    public void ReplaceWith(ProjectState other)
    {
        var files = texts.ToDictionary(file => file.Key, _ => WholeSave.Removed);
        foreach (var (name, text) in other.texts.Concat(Bookkeeping(other.Record, other.Fingerprint, DateOf(other.Record.modificationDate))))
            files[name] = text;
        WholeSave.Write(Folder, files);
    }

    /// <summary>Makes a project of the user's out of one that was put together aside. It is there whole, or not at all.</summary>
    public SorelProjectFolder MoveInto(string activityFolder)
    {
        var path = Path.Combine(Directory.CreateDirectory(activityFolder).FullName, TextOf(Record.id));
        Directory.Move(Folder.FolderPath, path);
        return new SorelProjectFolder(path, isReadOnly: false);
    }

    private static Dictionary<string, string> Bookkeeping(PivraProjectMetaData record, string fingerprint, DateTime date) => new()
    {
        [PivraProjectMetaDataFileName] = JsonParser.Parser.SerializeToJson(record),
        [CloudMark.FileName] = new CloudMark { Id = record.id, Date = date, Agreed = fingerprint }.ToJson(),
    };

    private DateTime LatestChangeAfter(DateTime date) => new[] { date.AddSeconds(1), DateOf(Record.modificationDate), Folder.LastModificationTime }.Max();
}
