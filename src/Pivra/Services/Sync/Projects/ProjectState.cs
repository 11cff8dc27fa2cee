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
    private readonly SortedDictionary<string, string> texts;

    /// <exception cref="Exception">It can't be read, or has no record.</exception>
    public ProjectState(string folderPath)
    {
        Folder = new SorelProjectFolder(folderPath, isReadOnly: false);
        Folder.Repair();
        Record = Folder.PivraProjectMetaData ?? throw new InvalidDataException($"The project in {folderPath} has no sync record.");
        Mark = CloudMark.Of(Folder);
        texts = ProjectTexts.Read(folderPath);
        Fingerprint = ProjectTexts.FingerprintOf(texts, Record.icon);
    }

    /// <summary>With the present state as the last one.</summary>
    public string[] History => field ??= ProjectHistory.Continue(Record, Work);

    /// <summary>The names of all its states that may lie in the cloud or on another device by now, as far as this one knows.</summary>
    public IEnumerable<string> SentStates => (Record.history ?? []).Append(Mark?.State).OfType<string>();

    /// <summary>The name of the present state.</summary>
    public string State => History[^1];

    /// <summary>Stands for all but what a mere look changes: the dates, where the camera stands, and the palette, which each opening renews.</summary>
    public string Work => field ??= ProjectTexts.HashOf(texts.Keys.Where(name => name != PersistenceUtil.PaletteJsonFileName).Select(name => name + '\0' + WorkIn(name)), Record.icon);

    public SorelProjectFolder Folder { get; }

    public PivraProjectMetaData Record { get; }

    public CloudMark? Mark { get; private set; }

    /// <summary>Of all that a child can change. The record's date and author are no part of it.</summary>
    public string Fingerprint { get; }

    public bool IsOpen => ZIBHub.Instance?.CurrentProjectPath is { } open && Path.GetFullPath(open) == Path.GetFullPath(Folder.FolderPath);

    /// <summary>Whether the child has done more than look since it was last in the cloud.</summary>
    public bool HasNewWork => Mark is null || (Mark.Agreed != Fingerprint && Mark.State != State);

    /// <summary>Whether it differs from its mark in a way that no child brings about.</summary>
    public bool IsDamaged => Mark is not null && Mark.Agreed != Fingerprint && (Lost.Any() || (IsUntouched && !IsValid));

    /// <summary>Whether the child has left it alone since then. Every visit dates both records.</summary>
    private bool IsUntouched => Mark?.MetaData is { } agreed && agreed == MetaDataText && DateOf(Record.modificationDate) <= Mark.Date;

    private bool IsValid => ZIBHub.Instance.ValidateProject(Folder) is null;

    /// <summary>The files that held something and don't any more. A child's work may empty or remove one, but leaves JSON and a valid project.</summary>
    private IEnumerable<string> Lost =>
        (Mark?.Files ?? []).Where(name => IsBlank(Parse(name)) && ((texts.ContainsKey(name) && Parse(name) is null) || IsUntouched || !IsValid));

    private string? MetaDataText => texts.GetValueOrDefault(PersistenceUtil.MetadataJsonFileName);

    /// <summary>None when the folder is gone.</summary>
    public static ProjectState? At(string folderPath) => Directory.Exists(folderPath) ? new ProjectState(folderPath) : null;

    /// <returns>More than zero when it is to go up, less when the cloud's is to come down, and be looked at before anything may replace it.</returns>
    public int LeadOver(ProjectModel? cloudCopy)
    {
        if (cloudCopy is null)
            return 1;
        if (IsDamaged || Mark?.IsOf(cloudCopy) != true)
            return -1;
        if (Mark.Agreed == Fingerprint)
            return 0;
        if (HasNewWork)
            return 1;

        // The child has only looked. Noted, that costs the next run nothing.
        NoteInCloud(this, cloudCopy);
        return 0;
    }

    /// <summary>Whether it is one of those states, or the child has gone back to the work of one, which gave it another name.</summary>
    public bool IsAmong(string[] states) => ProjectHistory.NamesOf(Work, after: states).Append(State).Any(states.Contains);

    /// <summary>Whether that one's work is part of this one's, or the same.</summary>
    public bool Knows(ProjectState other) => other.IsAmong(History);

    /// <summary>Whether it has everything of the other's, and more.</summary>
    public bool GoesOnFrom(ProjectState other) =>
        !other.History.Contains(State) && (History.Contains(other.State) || (Knows(other) && !other.Knows(this)));

    /// <summary>Whether it may hold work that the other doesn't know of. Without a history only the mark can tell.</summary>
    public bool HasWorkBeside(ProjectState other) =>
        !other.Knows(this) && (HasNewWork || (Record.history is not null && other.Record.history is not null));

    /// <summary>From now on it is the present user's alone.</summary>
    public void NoteOwner() => Folder.SaveText(CloudMark.FileName, new CloudMark { Id = Record.id, SyncRecord = JsonParser.Parser.SerializeToJson(Record) }.ToJson());

    /// <summary>The cloud's copy holds that state. If the project has moved on since, it is dated later.</summary>
    public void NoteInCloud(ProjectState stored, ProjectModel cloudCopy)
    {
        var date = DateOf(cloudCopy.ModificationDate);
        Record.modificationDate = TextOf(stored.Fingerprint == Fingerprint ? date : LatestChangeAfter(date));

        Mark = MarkOf(stored, cloudCopy);

        // No whole save, whose journal would keep the project shut on a full disk. The mark alone is enough for the next run.
        Folder.SaveText(CloudMark.FileName, Mark.ToJson());
        Folder.SavePivraProjectMetaData();
    }

    /// <summary>Takes over the other's JSON files and mark, and drops its own, all at once. Other files stay.</summary>
    /// <param name="other">What has come from the cloud, and is noted as such.</param>
    public void ReplaceWith(ProjectState other)
    {
        var files = texts.ToDictionary(file => file.Key, _ => WholeSave.Removed);
        foreach (var (name, text) in other.texts)
            files[name] = text;

        (files[PivraProjectMetaDataFileName], files[CloudMark.FileName]) = (other.Mark!.SyncRecord!, other.Mark.ToJson());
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

    private CloudMark MarkOf(ProjectState stored, ProjectModel cloudCopy) => new()
    {
        Id = Record.id,
        Date = DateOf(cloudCopy.ModificationDate),
        ServerId = cloudCopy.ServerID,
        Agreed = stored.Fingerprint,
        State = stored.State,
        Files = [.. stored.texts.Keys.Where(name => !IsBlank(stored.Parse(name)))],
        MetaData = stored.MetaDataText,
        SyncRecord = JsonParser.Parser.SerializeToJson(Record),
    };

    private static bool IsBlank(JToken? json) => json is null || (json is JContainer parts && !parts.Descendants().Any(part => part is JValue { Value: not null }));

    private string WorkIn(string name) => Parse(name) is { } json ? ProjectWork.Of(json) : texts[name];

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
