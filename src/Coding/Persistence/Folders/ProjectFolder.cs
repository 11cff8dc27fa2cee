/*
 * Adds writing and deleting to the reading that DiskFolder offers, for a project kept on disk.
 * Names go through the inherited PathOf, and the changes themselves are made by SafeFile or
 * Directory. Changing single entries first logs an error if the strategy isn't NormalSave, but
 * then goes ahead.
 */
using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

/// <summary>A project's folder on this machine. It is made when something is first written into it.</summary>
public sealed class ProjectFolder(string folderPath, SaveStrategy saveStrategy) : DiskFolder(folderPath), IProjectFolder
{
    /// <summary>
    /// Has its own logger, as the base class leaves the reporting of unreadable files to its
    /// subclasses.
    /// </summary>
    private static readonly ILog Logger = LogManager.GetLogger<ProjectFolder>();

    public SaveStrategy SaveStrategy { get; } = saveStrategy;

    public string DebugName => FolderPath;

    public void SaveText(string fileName, string data)
    {
        CheckWriteable();
        SafeFile.Write(PathOf(fileName), data);
    }

    public void SaveBinaryData(string fileName, byte[] data)
    {
        CheckWriteable();
        SafeFile.Write(PathOf(fileName), data);
    }

    public void EnsureFolderExists(string pathWithinFolder)
    {
        CheckWriteable();
        Directory.CreateDirectory(PathOf(pathWithinFolder));
    }

    public void DeleteFile(string pathWithinProjectFolder)
    {
        CheckWriteable();
        SafeFile.Delete(PathOf(pathWithinProjectFolder));
    }

    public void DeleteSubdirectory(string pathWithinProjectFolder)
    {
        CheckWriteable();
        SafeFile.DeleteFolder(PathOf(pathWithinProjectFolder));
    }

    public void DeleteProject() => SafeFile.DeleteFolder(FolderPath);

    /// <summary>
    /// Two instances are equal if their paths match character for character; the strategy doesn't
    /// count. "p/a" and "p/a/" therefore differ.
    /// </summary>
    public override bool Equals(object? obj) => obj is ProjectFolder other && other.FolderPath == FolderPath;

    /// <summary>
    /// Built from the path alone, to agree with Equals.
    /// </summary>
    public override int GetHashCode() => FolderPath.GetHashCode();

    protected override void WarnUnreadable(string path, Exception error) => Logger.Warn("Could not read file at " + path + ": " + error);

    /// <summary>Only complains: whoever writes asks for the <see cref="SaveStrategy"/> first.</summary>
    private void CheckWriteable()
    {
        // Execution returns to the caller, which still writes. SaveInNewFolder is reported just
        // like NeverSave, since both forbid changes in place.
        if (SaveStrategy != SaveStrategy.NormalSave)
            Logger.Error("Project folder is read-only: " + FolderPath);
    }
}
