using System.Runtime.InteropServices;
using Pivra;

namespace Programming.Persistence;

public sealed partial class PersistenceManager
{
    /// <param name="extension">In lower case, with its dot.</param>
    public static bool IsAllowedAudioFileExtension(string extension) =>
        extension is ".wav" or ".ogg" || (extension == ".mp3" && App.World.Platform.Name is "Android" or "iOS");

    public static bool IsSoundFile(string path) => IsAllowedAudioFileExtension(Path.GetExtension(path).ToLowerInvariant());

    /// <summary>Sends the request and sleeps until its sound is there. The clip is the caller's to destroy.</summary>
    /// <inheritdoc cref="AudioClip.From"/>
    public static AudioClip LoadAudioClip(WebRequest request)
    {
        using (request)
        {
            UrlUtil.Wait(request.Send());
            return AudioClip.From(request);
        }
    }

    public bool UserRecordedJsonExists(IReadableFolder folder, string subFolder) =>
        folder.FileExists(FolderNames.Join(subFolder, PersistenceUtil.AudioMetaJsonFileName));

    public SerializedAudioClip ConvertBinaryAudioToSerializedAudioClip(string metaJson, byte[] samples) =>
        SerializedAudioClipFactory.Create(metaJson, samples);

    /// <summary>A sound file takes the place of the samples. None when there is neither, or the samples lack their description.</summary>
    /// <exception cref="InvalidDataException">The sound file is broken.</exception>
    /// <param name="subFolder">An existing folder.</param>
    public SerializedAudioClip? LoadRecordedSound(IInspectableReadableFolder folder, string subFolder)
    {
        if (folder.GetFilesInDirectory(subFolder)!.FirstOrDefault(IsSoundFile) is { } soundFile)
            return LoadSoundFile(folder, soundFile);

        if (FindSamples(folder, subFolder) is not { } sampleFile || !UserRecordedJsonExists(folder, subFolder))
            return null;

        var metaJson = folder.ReadText(FolderNames.Join(subFolder, PersistenceUtil.AudioMetaJsonFileName), isRequired: true)!;
        return SerializedAudioClipFactory.Create(metaJson, folder.LoadBinaryData(sampleFile, isRequired: true)!);
    }

    /// <inheritdoc cref="AudioClip.From"/>
    public SerializedAudioClip LoadSoundFile(IReadableFolder folder, string soundFile)
    {
        var clip = LoadAudioClip(folder.AsyncLoadBinaryData(soundFile));
        var record = SerializedAudioClipFactory.Create(clip);
        App.World.Destroy(clip);
        return record;
    }

    /// <summary>Does nothing without a clip, and in projects that aren't saved in place.</summary>
    /// <param name="subFolder">Empty for the folder itself.</param>
    public void SaveRecordedSound(IWriteableFolder folder, SerializedAudioClip? clip, string subFolder)
    {
        if (clip is null || !IsWriteable(folder))
            return;

        var metaJson = SerializeToJson(clip);
        if (subFolder.Length > 0)
            folder.EnsureFolderExists(subFolder);
        folder.SaveText(FolderNames.Join(subFolder, PersistenceUtil.AudioMetaJsonFileName), metaJson);
        folder.SaveBinaryData(
            FolderNames.Join(subFolder, PersistenceUtil.AudioBinaryFileName), MemoryMarshal.AsBytes<float>(clip.Samples).ToArray());
    }

    private static string? FindSamples(IReadableFolder folder, string subFolder)
    {
        var path = FolderNames.Join(subFolder, PersistenceUtil.AudioBinaryFileName);
        if (folder.FileExists(path))
            return path;

        var oldPath = FolderNames.Join(subFolder, PersistenceUtil.AudioBinaryFileNameOld);
        if (!folder.FileExists(oldPath))
            return null;

        Logger.Warn("Loading audio clip from old path: " + oldPath);
        return oldPath;
    }
}
