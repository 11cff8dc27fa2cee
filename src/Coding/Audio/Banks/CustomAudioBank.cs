using System.Globalization;
using Kivo.Logger;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>The recordings in one folder, under negative numbers. They stay samples until somebody asks for a clip.</summary>
public abstract class CustomAudioBank : IAudioBank, IDisposable
{
    private const string AudioSubfolder = PersistenceUtil.RecordedAudioFolderName;

    private static readonly ILog Logger = LogManager.GetLogger<CustomAudioBank>();

    private readonly Dictionary<int, SerializedAudioClip> audioClips = [];
    private IInspectableReadableFolder? baseFolder;

    /// <exception cref="InvalidDataException">The folder keeps its recording as the oldest projects did.</exception>
    protected CustomAudioBank(IInspectableReadableFolder folder)
    {
        baseFolder = folder;
        LoadAudioFiles(folder);
    }

    /// <summary>Where the recorder puts its recording.</summary>
    public abstract int DefaultSoundIndex { get; }

    public abstract int MinSoundIndex { get; }

    public abstract int MaxSoundIndex { get; }

    public SerializedAudioClip? GetAudioInfo(int index) => audioClips.GetValueOrDefault(index);

    /// <summary>A new clip of all that was recorded.</summary>
    public AudioClip? GetRawAudioClip(int index) => GetAudioInfo(index) is { } record ? AudioUtils.GetAudioClipFromSerializedClip(record) : null;

    /// <summary>A new clip of the part that is kept, the caller's to destroy.</summary>
    public AudioClip? GetAudioClip(int index) => GetAudioInfo(index) is { } record ? AudioUtils.GetKeptPart(record) : null;

    public void AddAudioClip(SerializedAudioClip? record)
    {
        if (record is not null)
            audioClips[DefaultSoundIndex] = record;
    }

    /// <summary>A recording that is a sound file is never replaced.</summary>
    public void StoreAudioClip(int index, AudioClip? clip, float beginTime, float endTime, string? filterName)
    {
        if (clip.IsAlive() && GetAudioInfo(index) is not { isWaveFile: true })
            audioClips[index] = SerializeAudioClip(clip, beginTime, endTime, filterName);
    }

    /// <summary>Does nothing in a folder that isn't written to.</summary>
    public void SaveAudioFiles()
    {
        if (baseFolder is not IWriteableFolder { SaveStrategy: not SaveStrategy.NeverSave } folder)
            return;

        folder.EnsureFolderExists(AudioSubfolder);
        foreach (var (index, record) in audioClips.Where(recording => !recording.Value.isWaveFile))
            PersistenceManager.Instance.SaveRecordedSound(folder, record, FolderNames.Join(AudioSubfolder, index.ToString(CultureInfo.InvariantCulture)));
    }

    /// <summary>Its folder has been copied. The copy gets what that folder didn't take, and all that is saved from now on.</summary>
    public void MoveTo(IInspectableReadableFolder copy)
    {
        baseFolder = copy;
        if (audioClips.Count > 0)
            SaveAudioFiles();
    }

    public void UnloadAudioFiles()
    {
        audioClips.Clear();
        baseFolder = null;
    }

    public void Dispose()
    {
        UnloadAudioFiles();
        GC.SuppressFinalize(this);
    }

    private static SerializedAudioClip SerializeAudioClip(AudioClip clip, float beginTime, float endTime, string? filterName) => new(
        App.World.Clock.UtcNow.ToString("s", CultureInfo.InvariantCulture), clip.GetData(), clip.Channels, clip.Frequency, beginTime, endTime, filterName);

    private static int? IndexOf(string name) => int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var index) ? index : null;

    private void LoadAudioFiles(IInspectableReadableFolder folder)
    {
        var persistence = PersistenceManager.Instance;
        if (persistence.UserRecordedJsonExists(folder, ""))
            throw new InvalidDataException("loading recorded audio from program root folder is no longer supported");
        if (!folder.DirectoryExists(AudioSubfolder))
            return;

        foreach (var subFolder in folder.GetSubdirectories(AudioSubfolder) ?? [])
        {
            if (IndexOf(Path.GetFileName(subFolder)) is { } index)
                Load(index, subFolder, () => persistence.LoadRecordedSound(folder, subFolder));
            else
                Logger.Error("Invalid folder name on audio folder: " + Path.GetFileName(subFolder));
        }

        // The sounds of activities are installed as files that are named by their number.
        foreach (var file in (folder.GetFilesInDirectory(AudioSubfolder) ?? []).Where(PersistenceManager.IsSoundFile))
        {
            if (IndexOf(Path.GetFileNameWithoutExtension(file)) is { } index)
                Load(index, file, () => persistence.LoadSoundFile(folder, file));
        }
    }

    /// <summary>One that can't be read mustn't keep the project from opening.</summary>
    private void Load(int index, string path, Func<SerializedAudioClip?> read)
    {
        try
        {
            if (read() is { } record)
                audioClips[index] = record.Checked();
        }
        catch (Exception error)
        {
            Logger.Error("Could not load the recording " + path + " of " + baseFolder + ": " + error.Message);
        }
    }
}
