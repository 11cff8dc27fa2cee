using System.Security.Cryptography;
using System.Text;
using Halix;
using Kivo.Sync;
using Newtonsoft.Json;
using Programming;

namespace Pivra.Services.Sync;

/// <summary>
/// What this device knows of a project's copy in the cloud, and whose project it is. Dates alone can't tell whether one has
/// changed: saving doesn't date its record, and clocks differ. The mark lies in the project's folder, and never travels.
/// </summary>
internal sealed record CloudMark
{
    private const string Ending = ".cloud";

    /// <summary>Each user has their own, since a project from a friend lies in the cloud of all who log in here.</summary>
    public static string FileName => $"{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(SynchronisationUtil.LatestUser)), 0, 8)}{Ending}";

    /// <summary>A duplicate of the project gets the file too, and must not believe it.</summary>
    public int Id { get; init; }

    /// <summary>The cloud's date when the two were last known to be the same.</summary>
    public DateTime Date { get; init; }

    /// <summary>The server's name for that copy. An upload that arrives late may have made another, even within the same second.</summary>
    public string? ServerId { get; init; }

    /// <summary>The name of that copy as it was then. None if the project was never there.</summary>
    [JsonIgnore]
    public string? Copy => ServerId is null ? null : NameOf(ServerId, Date);

    /// <summary>The project's fingerprint at that time. None if it was never there.</summary>
    public string? Agreed { get; init; }

    /// <summary>The last name in its <see cref="ProjectHistory"/> at that time.</summary>
    public string? State { get; init; }

    /// <summary>The files that held something at that time.</summary>
    public string[] Files { get; init; } = [];

    /// <summary>The text of "metadata.json" at that time.</summary>
    public string? MetaData { get; init; }

    /// <summary>The text of the sync record at that time.</summary>
    public string? SyncRecord { get; init; }

    public static CloudMark? Of(SorelProjectFolder project) => Read(project, FileName, project.GetProjectID());

    /// <summary>Whichever user's it is.</summary>
    public static CloudMark? LatestIn(IProjectFolder folder, int id) =>
        NamesIn(folder).Select(name => Read(folder, name, id)).MaxBy(mark => mark?.Date);

    /// <summary>Each change of the copy gives it another.</summary>
    public static string NameOf(ProjectModel cloudCopy) => NameOf(cloudCopy.ServerID, SynchronisationUtil.DateOf(cloudCopy.ModificationDate));

    /// <summary>Before a user's project is deleted. Friends' projects once went to every account that was used on this device.</summary>
    /// <returns>Whether another account holds it too. It stays for that one, and is no longer this user's.</returns>
    public static bool LeaveToOthers(SorelProjectFolder project)
    {
        var (id, own) = (project.GetProjectID(), FileName);
        if (project.PivraProjectMetaData?.author != PivraProjectMetaData.OtherUser || !NamesIn(project).Any(name => name != own && Read(project, name, id) is not null))
            return false;

        project.DeleteFile(own);
        return true;
    }

    /// <summary>Whether that copy is still the one that it knows.</summary>
    public bool IsOf(ProjectModel cloudCopy) =>
        Date == SynchronisationUtil.DateOf(cloudCopy.ModificationDate) && (string.IsNullOrEmpty(ServerId) || ServerId == cloudCopy.ServerID);

    public string ToJson() => JsonParser.Parser.SerializeToJson(this);

    private static string NameOf(string serverId, DateTime date) => serverId + '@' + SynchronisationUtil.TextOf(date);

    private static IEnumerable<string> NamesIn(IProjectFolder folder) => (folder.GetFilesInDirectory("") ?? []).Where(name => Path.GetExtension(name) == Ending);

    private static CloudMark? Read(IProjectFolder folder, string name, int id)
    {
        try
        {
            var mark = JsonParser.Parser.DeserializeJson<CloudMark>(folder.ReadText(name, isRequired: false) ?? "");
            return mark?.Id == id ? mark : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
