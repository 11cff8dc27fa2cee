using Pivra;
using Programming;
using Programming.Persistence;

namespace Halix;

/// <summary>The files in it, named within the folder, which no name may leave.</summary>
public sealed partial class SorelProjectFolder
{
    public string DebugName => FolderPath;

    public SaveStrategy SaveStrategy => SaveStrategy.NormalSave;

    /// <summary>What a block has left behind that was never saved, or is gone, counts for nothing: nobody can play it.</summary>
    public bool HasUserRecordedAudioData => Recordings.Any(CanBePlayed);

    private static string Bin => Path.Combine(App.World.Folders.PersistentData, "Temp", "Deleted");

    private IEnumerable<string> Recordings =>
        Directory.Exists(FolderPath) ? Directory.EnumerateFiles(FolderPath, PersistenceUtil.AudioBinaryFileName, SearchOption.AllDirectories) : [];

    /// <summary>Of what deletions have left. The bin itself stands ready, since a full disk has no room for a new folder.</summary>
    public static void EmptyBin()
    {
        try
        {
            Array.ForEach(Directory.GetDirectories(Directory.CreateDirectory(Bin).FullName), SafeFile.DeleteFolder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"{Bin} can't be emptied: {error.Message}");
        }
    }

    /// <summary>For a folder that is to leave its place in one move. The next start empties the bin.</summary>
    public static string NewPathInBin() => Path.Combine(Bin, Path.GetRandomFileName());

    /// <summary>Whether the disk gives every file of a project just now. A project isn't damaged because it doesn't.</summary>
    public static bool CanBeRead(string folderPath)
    {
        try
        {
            foreach (var path in Directory.Exists(folderPath) ? Directory.EnumerateFiles(folderPath, "*", SearchOption.AllDirectories) : [])
                File.OpenHandle(path).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"{folderPath} can't be read now: {error.Message}");
            return false;
        }
    }

    /// <exception cref="IOException">The name leads out of the folder.</exception>
    public string PathWithinFolder(string name) => PathOf(name);

    /// <summary>None when it is missing, required or not.</summary>
    public override byte[]? LoadBinaryData(string fileName, bool isRequired) => FileExists(fileName) ? base.LoadBinaryData(fileName, isRequired) : null;

    public void SaveText(string fileName, string data) => SafeFile.Write(PathToWrite(fileName), data);

    public void SaveBinaryData(string fileName, byte[] data) => SafeFile.Write(PathToWrite(fileName), data);

    public void EnsureFolderExists(string pathWithinFolder) => Directory.CreateDirectory(PathToWrite(pathWithinFolder));

    public void DeleteFile(string pathWithinProjectFolder) => SafeFile.Delete(PathToWrite(pathWithinProjectFolder));

    public void DeleteSubdirectory(string pathWithinProjectFolder) => SafeFile.DeleteFolder(PathToWrite(pathWithinProjectFolder));

    /// <summary>It leaves its place in one move. Half a project would be synchronised, and without its record to anybody's account.</summary>
    public void DeleteProject()
    {
        SafeFile.MoveFolder(FolderPath, NewPathInBin());
        EmptyBin();
    }

    /// <summary>A child's voice stays on the device: call it on a copy that is to leave it.</summary>
    public void RemoveUserSoundData()
    {
        foreach (var path in Recordings.ToArray())
        {
            Logger.Debug("Removing sound binary file: " + path);
            SafeFile.Delete(path);
        }
    }

    public void RemoveEmptyFolders()
    {
        foreach (var path in Directory.GetDirectories(FolderPath).Where(path => !Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Any()))
            Directory.Delete(path, recursive: true);
    }

    protected override void WarnUnreadable(string path, Exception error) => Logger.Warn("Couldn't read file at " + path + ": " + error);

    private bool CanBePlayed(string recording) => Path.GetRelativePath(FolderPath, recording).Split(Path.DirectorySeparatorChar) is not [PersistenceUtil.CompositeBlockDefsFolderName, var block, ..]
        || FileExists(Path.Combine(PersistenceUtil.CompositeBlockDefsFolderName, block, PersistenceUtil.CompositeBlockDefJsonFileName));

    private string PathToWrite(string name)
    {
        if (IsReadOnly)
            Logger.Verbose("Project folder is read-only: " + FolderPath);
        return PathOf(name);
    }
}
