using System.Globalization;
using Kivo.Logger;
using Newtonsoft.Json;
using Pivra;
using Pivra.Services.Sync;
using Programming;
using Programming.Persistence;
using Utilities;

namespace Halix;

/// <summary>
/// One of the app's projects: the coding component's files and, beside them, the record by which it is synchronised. Several
/// objects may stand for one folder; each knows what it read when it was made, and writes its changes straight to disk.
/// </summary>
public sealed partial class SorelProjectFolder : DiskFolder, IProjectFolder
{
    public const string PivraProjectMetaDataFileName = "PivraProjectMetaData.json";

    private static readonly ILog Logger = LogManager.GetLogger<SorelProjectFolder>();

    /// <summary>Only reads. What it finds missing is written by <see cref="Repair"/>.</summary>
    /// <exception cref="Exception">Its "metadata.json" makes no sense, or one of its records can't be read now.</exception>
    public SorelProjectFolder(string folderPath, bool isReadOnly)
        : base(folderPath.Replace('\\', '/'))
    {
        Logger.Verbose($"{folderPath}, read-only: {isReadOnly}");
        IsReadOnly = isReadOnly;
        Load();
    }

    /// <summary>Only advice: it is written to all the same.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>None when the folder has no "metadata.json".</summary>
    public PMetaData? MetaData { get; private set; }

    public DateTime LastModificationTime { get; private set; }

    public PaletteLevel PaletteLevel => (PaletteLevel)(MetaData?.paletteLevel ?? 0);

    /// <summary>
    /// None for an activity's own program. For another project without one that makes sense, it is what the cloud's mark
    /// remembers, or a new one. Each change of it is written.
    /// </summary>
    public PivraProjectMetaData? PivraProjectMetaData
    {
        get;
        set
        {
            field?.onMetaDataUpdated -= SavePivraProjectMetaData;
            field = value;
            field?.onMetaDataUpdated += SavePivraProjectMetaData;
        }
    }

    /// <summary>Whether it is the program that comes with its activity.</summary>
    public bool IsDefaultActivity => FolderName == PathUtility.DefaultActivityProjectName;

    /// <summary>Not so for a folder that somebody has copied by hand, until the next start gives it one.</summary>
    public bool HasProjectID => int.TryParse(FolderName, CultureInfo.InvariantCulture, out _);

    /// <summary>Whether another user has shared it.</summary>
    public bool IsReceived =>
        PivraProjectMetaData?.author is { Length: > 0 } author && FileExists(PivraProjectMetaDataFileName) && CurrentUser is { Length: > 0 } user && author != user;

    /// <summary>Who is logged in, or was so last; nobody in the services' offline mode.</summary>
    private static string? CurrentUser => KivoIntegrationHandler.Instance switch
    {
        null or { OfflineMode: true } => null,
        var services when KivoIntegrationHandler.IsInitialized && services.KivoidService.IsAuthenticated && services.ProfileService.UserProfile is { } profile => profile.UserID,
        _ => Prefs.GetLastLoggedInAs(),
    };

    private PMetaData RequiredMetaData => MetaData ?? throw new InvalidOperationException($"There is no project in {FolderPath}: it has no metadata.");

    private string FolderName => FolderPath[(FolderPath.LastIndexOf('/') + 1)..];

    /// <exception cref="FormatException">It is no project of the user's, which are named by their ids.</exception>
    public int GetProjectID() => int.Parse(FolderName, CultureInfo.InvariantCulture);

    /// <summary>Empty outside an activity's folder.</summary>
    public string GetActivityID() => FolderAbove("Activity_");

    public string GetThemeID() => FolderAbove("Theme_");

    public bool DoesFolderStillExist()
    {
        if (Directory.Exists(FolderPath))
            return true;

        Logger.Warn($"Didn't find project folder at {FolderPath}. Project was probably deleted during synchronisation");
        return false;
    }

    /// <summary>
    /// Call it before a change through an object that has been kept. Synchronisation may have given the project an author
    /// or a newer name meanwhile, and the old records would be written over them.
    /// </summary>
    /// <returns>Whether the project is still there.</returns>
    public bool Reload()
    {
        if (!DoesFolderStillExist())
            return false;

        Load();
        return true;
    }

    /// <summary>Changes it as it is now. If that fails, the log tells why, and this object again tells what is stored.</summary>
    /// <returns>Whether it has worked.</returns>
    public bool TryChange(Action change)
    {
        var before = (MetaData, LastModificationTime, PivraProjectMetaData);
        try
        {
            if (!Reload())
                return false;

            change();
            return true;
        }
        catch (Exception error)
        {
            Logger.Error($"{FolderPath} couldn't be changed: {error.Message}");
        }

        try
        {
            Reload();
        }
        catch (Exception)
        {
            (MetaData, LastModificationTime, PivraProjectMetaData) = before;
        }

        return false;
    }

    /// <summary>
    /// Finishes a save that was cut off, writes a sync record where none makes sense, and gives a copy under another name the
    /// id and date of a project of its own.
    /// </summary>
    /// <exception cref="IOException">The save can't be finished now.</exception>
    public void Repair()
    {
        WholeSave.Finish(this);
        if (PivraProjectMetaData is not { } record)
            return;

        try
        {
            if (record.id != GetProjectID())
                record.Update(GetProjectID(), newAuthor: null, newIcon: null, autoUpdateDateTime: true);
            else if (ReadSyncRecord() is null)
                SavePivraProjectMetaData();
        }
        catch (Exception error)
        {
            Logger.Error("Error while saving new PivraProjectMetaDataFileName to disk: " + error.Message);
        }
    }

    public void SetName(string name)
    {
        RequiredMetaData.name = name;
        SaveMetaData();
    }

    public void SetPaletteLevel(PaletteLevel level)
    {
        RequiredMetaData.paletteLevel = (int)level;
        SaveMetaData();
    }

    public void SetLastModificationDate(DateTime date)
    {
        RequiredMetaData.modificationDate = Sortable(date);
        LastModificationTime = date;
        SaveMetaData();
        if (FileExists(PivraProjectMetaDataFileName))
            PivraProjectMetaData?.UpdateModificationDate(RequiredMetaData.modificationDate);
    }

    public void UpdateCreationAndModificationDate()
    {
        MetaData = RequiredMetaData.WithNewCreationAndModificationTimestamps();
        SetLastModificationDate(DateTime.Parse(MetaData.modificationDate, CultureInfo.InvariantCulture));
    }

    public void SaveMetaData()
    {
        WholeSave.Finish(this);
        SaveText(PersistenceUtil.MetadataJsonFileName, EngineJson.ToJson(RequiredMetaData));
    }

    public void SavePivraProjectMetaData()
    {
        if (PivraProjectMetaData is null)
            return;

        var json = JsonParser.Parser.SerializeToJson(PivraProjectMetaData);
        if (!this.HoldsText(PivraProjectMetaDataFileName, json))
            SaveText(PivraProjectMetaDataFileName, json);
    }

    /// <summary>Draws its picture anew, in a later frame. When that fails, the old one stays.</summary>
    public void GenerateThumbnail() => ZIBHub.Instance.GenerateThumbnail(this, new ThumbnailGenerationOptions { Dimensions = ProjectThumbnail.Resolution }, picture =>
    {
        if (picture is not null && TryChange(() => SaveBinaryData(PersistenceUtil.DefaultThumbnailName, picture.ToPng())))
            SynchronisationController.TellOfProjects();
        App.World.Destroy(picture);
    });

    private static string Sortable(DateTime date) => date.ToString("s", CultureInfo.InvariantCulture);

    /// <summary>The nearest counts, since the user's data folder may have any name.</summary>
    private string FolderAbove(string prefix) =>
        FolderPath.Split('/').LastOrDefault(name => name.StartsWith(prefix, StringComparison.Ordinal))?.Replace(prefix, "") ?? "";

    private void Load()
    {
        LoadMetaData();
        PivraProjectMetaData = ReadSyncRecord() ?? (IsDefaultActivity ? null : ReplaceSyncRecord());
    }

    private void LoadMetaData()
    {
        try
        {
            if (Read<PMetaData>(PersistenceUtil.MetadataJsonFileName) is not { } metaData)
                return;

            Logger.Verbose("Loading metadata from file " + PathWithinFolder(PersistenceUtil.MetadataJsonFileName));
            (MetaData, LastModificationTime) = (metaData, DateTime.Parse(metaData.modificationDate, CultureInfo.InvariantCulture));
        }
        catch (Exception error)
        {
            Logger.Error("Error while loading SorelProjectFolder metadata: " + error);
            throw;
        }
    }

    private PivraProjectMetaData? ReadSyncRecord()
    {
        try
        {
            return Read<PivraProjectMetaData>(PivraProjectMetaDataFileName);
        }
        catch (Exception error) when (error is JsonException or InvalidDataException)
        {
            Logger.Warn($"The sync record of {FolderPath} counts as none: {error.Message}");
            return null;
        }
    }

    /// <summary>Without its author the project would go to anybody's account.</summary>
    private PivraProjectMetaData? ReplaceSyncRecord()
    {
        try
        {
            return CloudMark.LatestIn(this, GetProjectID())?.SyncRecord is { } remembered
                ? JsonParser.Parser.DeserializeJson<PivraProjectMetaData>(remembered)
                : NewSyncRecord();
        }
        catch (Exception error) when (error is not IOException)
        {
            Logger.Error($"{FolderPath} has no sync record, and can't get one: {error.Message}");
            return null;
        }
    }

    private PivraProjectMetaData NewSyncRecord() => new(
        GetProjectID(),
        LastModificationTime.Year > 1 ? Sortable(LastModificationTime) : PMetaData.Timestamp(),
        author: "",
        FreePlayUtility.GetModelTypeFromProjectFolder(this),
        FreePlayUtility.GetProjectIconKey(this, lookInSyncRecord: false),
        int.Parse(GetActivityID(), CultureInfo.InvariantCulture));

    /// <summary>None when there is no such file.</summary>
    private T? Read<T>(string fileName)
        where T : class => WholeSave.ReadText(this, fileName) is { } json
            ? JsonParser.Parser.DeserializeJson<T>(json) ?? throw new InvalidDataException($"'{fileName}' holds nothing.")
            : null;
}
