using System.Globalization;
using Halix;
using Kivo.Logger;
using Newtonsoft.Json;
using Programming;
using Programming.Persistence;
using Utilities;
using static Pivra.Services.Sync.SynchronisationUtil;

namespace Pivra.Services.Sync;

/// <summary>
/// Gives projects back the two records that describe them. Without its metadata a project is in no list, and without its
/// sync record it would go to anybody's account. One that has been in the cloud gets them as its mark remembers them, so
/// that nothing made up travels there.
/// </summary>
internal static class ProjectRescue
{
    private const string MetaDataFileName = PersistenceUtil.MetadataJsonFileName;

    private static readonly ILog Logger = LogManager.GetLogger(typeof(ProjectRescue));

    /// <summary>Call it when the catalogue is there, before anything lists projects.</summary>
    public static void RestoreRecords()
    {
        foreach (var path in FreePlayUtility.ProjectPaths)
        {
            if (int.TryParse(Path.GetFileName(path), CultureInfo.InvariantCulture, out var id))
                ProjectTransfers.Try(path, () => Restore(new ProjectFolder(path, SaveStrategy.NormalSave), id));
            else
                ProjectTransfers.Try(path, () => Adopt(new SorelProjectFolder(path, isReadOnly: false)));
        }
    }

    private static void Restore(ProjectFolder folder, int id)
    {
        WholeSave.Finish(folder);
        var date = DateOf(Read<PivraProjectMetaData>(folder, PivraProjectMetaDataFileName)?.modificationDate);
        if (date == DateTime.MinValue)
            Replace(folder, PivraProjectMetaDataFileName, CloudMark.LatestIn(folder, id)?.SyncRecord ?? WholeSave.Removed);
        if (DateOf(Read<PMetaData>(folder, MetaDataFileName)?.modificationDate) == DateTime.MinValue && folder.FileExists(PersistenceUtil.ProgramJsonFileName))
            Replace(folder, MetaDataFileName, CloudMark.LatestIn(folder, id)?.MetaData ?? NewMetaData(date));
        new SorelProjectFolder(folder.FolderPath, isReadOnly: false).Repair();
    }

    /// <summary>A folder that somebody has copied by hand becomes a project beside the original.</summary>
    private static void Adopt(SorelProjectFolder copy)
    {
        if (copy is { IsDefaultActivity: false, MetaData: not null })
            FreePlayUtility.MoveToNewId(copy);
    }

    private static void Replace(ProjectFolder folder, string name, string text)
    {
        Logger.Warn($"'{name}' of {folder.DebugName} is missing or can't be read.");
        folder.KeepAsUnreadable(name);
        WholeSave.Write(folder, new Dictionary<string, string> { [name] = text });
    }

    private static string NewMetaData(DateTime lastChange)
    {
        var date = lastChange == DateTime.MinValue ? PMetaData.Timestamp() : TextOf(lastChange);
        return JsonParser.Parser.SerializeToJson(new PMetaData(date, date, ProjectNameUtility.GetRandomProjectName(), PersistenceUtil.DefaultThumbnailName, 0));
    }

    /// <summary>None when it is missing or makes no sense.</summary>
    /// <exception cref="IOException">The disk doesn't give it, which says nothing of the file.</exception>
    private static T? Read<T>(ProjectFolder folder, string name)
        where T : class
    {
        try
        {
            return JsonParser.Parser.DeserializeJson<T>(FileUtility.LoadFromDisk(Path.Combine(folder.FolderPath, name)));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
