using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Core.Tracking;

/// <summary>The install record, and the folder with a file for each event. Nothing that goes wrong here may stop the app.</summary>
internal sealed class TrackingFiles
{
    private static readonly ILog Logger = LogManager.GetLogger<TrackingService>();
    private static readonly JsonSerializerSettings KeepOffsets = new() { DateParseHandling = DateParseHandling.None };

    private readonly string installRecord;
    private readonly DirectoryInfo events;

    public TrackingFiles(Folders folders)
    {
        installRecord = Path.Combine(folders.PersistentData, "installinfo.json");
        events = new DirectoryInfo(Path.Combine(folders.PersistentData, "trackingdata"));
        Try(events.Create);
    }

    /// <summary>Null when it isn't there, or can't be read.</summary>
    public ApplicationInstallInfo? ReadInstallInfo() => File.Exists(installRecord) ? Read<ApplicationInstallInfo>(installRecord) : null;

    public void Write(ApplicationInstallInfo record) => Try(() => SafeFile.Write(installRecord, JsonConvert.SerializeObject(record)));

    /// <summary>The file gets the event's time, by which its age is told.</summary>
    public void Write(TrackingEventData record) => Try(() =>
    {
        var path = Path.Combine(events.FullName, $"{Guid.NewGuid()}.json");
        SafeFile.Write(path, JsonConvert.SerializeObject(record));
        File.SetLastWriteTimeUtc(path, record.data[0].timestamp.UtcDateTime);
    });

    /// <summary>The oldest first.</summary>
    public List<FileInfo> List()
    {
        List<FileInfo> files = [];
        Try(() => files.AddRange(events.GetFiles().OrderBy(file => file.LastWriteTimeUtc)));
        return files;
    }

    /// <summary>Null when the file holds no event.</summary>
    public static TrackingEventData? ReadEvent(FileInfo file) =>
        Read<TrackingEventData>(file.FullName) is { sessionid: not null, data: [not null, ..] } record ? record : null;

    public static void Delete(IEnumerable<FileInfo> files)
    {
        foreach (var file in files)
            Try(file.Delete);
    }

    private static T? Read<T>(string path)
        where T : class
    {
        T? record = null;
        Try(() => record = JsonConvert.DeserializeObject<T>(File.ReadAllText(path), KeepOffsets));
        return record;
    }

    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Logger.Warn("A tracking file could not be used: " + error.Message);
        }
    }
}
