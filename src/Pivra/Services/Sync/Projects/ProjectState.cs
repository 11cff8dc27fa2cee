using System.Security.Cryptography;
using System.Text;
using Halix;
using Kivo.Sync;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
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
        Folder = new SorelProjectFolder(folderPath, isReadOnly: false);
        Folder.Repair();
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

    /// <summary>Whether it differs from its mark in a way that no child brings about.</summary>
    public bool IsDamaged => Mark is not null && Mark.Agreed != Fingerprint && (Lost.Any() || (IsUntouched && !IsValid));

    /// <summary>Whether the child has left it alone since it was last in the cloud. Every visit dates both records.</summary>
    private bool IsUntouched => Mark?.MetaData is { } agreed && agreed == MetaDataText && DateOf(Record.modificationDate) <= Mark.Date;

    private bool IsValid => ZIBHub.Instance.ValidateProject(Folder) is null;

    /// <summary>The files that held something and don't any more. A child's work may empty or remove one, but leaves JSON and a valid project.</summary>
    private IEnumerable<string> Lost =>
        (Mark?.Files ?? []).Where(name => IsBlank(Parse(name)) && ((texts.ContainsKey(name) && Parse(name) is null) || IsUntouched || !IsValid));

    private string? MetaDataText => texts.GetValueOrDefault(PersistenceUtil.MetadataJsonFileName);

    /// <summary>None when the folder is gone.</summary>
    public static ProjectState? At(string folderPath) => Directory.Exists(folderPath) ? new ProjectState(folderPath) : null;

    /// <summary>First lets the record's date tell of saves since the last transfer.</summary>
    /// <returns>More than zero when it is to go up, less when the cloud's is to come down.</returns>
    public int LeadOver(ProjectModel? cloudCopy)
    {
        if (cloudCopy is not null && IsDamaged)
            return -1;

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
    public void NoteInCloud(ProjectState stored, DateTime date)
    {
        Record.modificationDate = TextOf(stored.Fingerprint == Fingerprint ? date : LatestChangeAfter(date));

        // No whole save, whose journal would keep the project shut on a full disk. The mark alone is enough for the next run.
        Folder.SaveText(CloudMark.FileName, MarkOf(Record, stored, date).ToJson());
        Folder.SavePivraProjectMetaData();
    }

    /// <summary>Takes over the other's JSON files and drops its own, all at once. Other files stay.</summary>
    public void ReplaceWith(ProjectState other)
    {
        var files = texts.ToDictionary(file => file.Key, _ => WholeSave.Removed);
        foreach (var (name, text) in other.texts)
            files[name] = text;

        var mark = MarkOf(other.Record, other, DateOf(other.Record.modificationDate));
        (files[PivraProjectMetaDataFileName], files[CloudMark.FileName]) = (mark.SyncRecord!, mark.ToJson());
        WholeSave.Write(Folder, files);
    }

    /// <summary>Takes the cloud's copy whole, or only its lost files if the child has worked on it since. What they replace is kept.</summary>
    public void MendWith(ProjectState cloudCopy)
    {
        var files = (IsUntouched ? texts.Keys : Lost).ToDictionary(name => name, name => cloudCopy.Parse(name) is null ? WholeSave.Removed : cloudCopy.texts[name]);
        foreach (var name in files.Keys.Where(name => files[name] != texts.GetValueOrDefault(name)))
            Folder.KeepAsUnreadable(name);

        if (IsUntouched)
            ReplaceWith(cloudCopy);
        else
            WholeSave.Write(Folder, files);
    }

    /// <summary>Makes a project of the user's out of one that was put together aside. It is there whole, or not at all.</summary>
    public SorelProjectFolder MoveInto(string activityFolder)
    {
        var path = Path.Combine(Path.GetFullPath(activityFolder), TextOf(Record.id));
        SafeFile.MoveFolder(Folder.FolderPath, path);
        return new SorelProjectFolder(path, isReadOnly: false);
    }

    private static CloudMark MarkOf(PivraProjectMetaData record, ProjectState stored, DateTime date) => new()
    {
        Id = record.id,
        Date = date,
        Agreed = stored.Fingerprint,
        Files = [.. stored.texts.Keys.Where(name => !IsBlank(stored.Parse(name)))],
        MetaData = stored.MetaDataText,
        SyncRecord = JsonParser.Parser.SerializeToJson(record),
    };

    private static bool IsBlank(JToken? json) => json is null || (json is JContainer parts && !parts.Descendants().Any(part => part is JValue { Value: not null }));

    /// <summary>None when the file is missing, is no JSON, or holds null.</summary>
    private JToken? Parse(string name)
    {
        try
        {
            return JsonParser.Parser.DeserializeJson<JToken>(texts.GetValueOrDefault(name, "")) is { Type: not JTokenType.Null } json ? json : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private DateTime LatestChangeAfter(DateTime date) => new[] { date.AddSeconds(1), DateOf(Record.modificationDate), Folder.LastModificationTime }.Max();
}
