using System.Globalization;
using Pivra;
using Pivra.Services.Sync;
using Programming.Persistence;
using Utilities;

namespace Halix;

/// <summary>Every project begins as a copy: of a template's program, or of another project. Errors of the disk reach the caller.</summary>
public static partial class FreePlayUtility
{
    /// <summary>A copy under a new id. It is put together aside, and comes into its place whole or not at all.</summary>
    /// <param name="updateCreationDate">Whether it counts as made now; else it is sorted just behind the original.</param>
    /// <param name="destinationFolder">Empty for beside the original.</param>
    /// <param name="finish">What else is done to it before that.</param>
    public static SorelProjectFolder CreateProjectDuplicate(
        SorelProjectFolder project, bool updateCreationDate, string? destinationFolder, bool copyThumbnail, Action<SorelProjectFolder>? finish = null)
    {
        var folder = string.IsNullOrEmpty(destinationFolder) ? GetDestinationFolder(project.FolderPath) : destinationFolder;
        var (id, bench) = (NewProjectId(folder), PathUtility.InstallRootPath + "Temp/New");
        SafeFile.DeleteFolder(bench);
        try
        {
            // The name of the folder above tells a project its activity.
            var copy = CopyTo(project, Path.Combine(bench, Path.GetFileName(Path.TrimEndingDirectorySeparator(folder)), id), copyThumbnail);
            if (updateCreationDate)
                copy.UpdateCreationAndModificationDate();
            else
                copy.SetLastModificationDate(project.LastModificationTime.AddSeconds(-1));
            finish?.Invoke(copy);
            SafeFile.MoveFolder(copy.FolderPath, Path.Combine(folder, id));
        }
        finally
        {
            SafeFile.DeleteFolder(bench);
        }

        return new SorelProjectFolder(Path.Combine(folder, id), isReadOnly: false);
    }

    /// <summary>A copy under the same id.</summary>
    public static SorelProjectFolder MakeProjectCopyInFolder(SorelProjectFolder project, string targetBasePath, bool copyThumbnail) =>
        CopyTo(project, Path.Combine(targetBasePath, GetProjectID(project)), copyThumbnail);

    /// <summary>From then on it is another project, and its old id is free.</summary>
    public static SorelProjectFolder MoveToNewId(SorelProjectFolder project)
    {
        var folder = GetDestinationFolder(project.FolderPath);
        return MoveTo(Path.Combine(folder, NewProjectId(folder)), project);
    }

    /// <summary>The same for an id that is known already.</summary>
    public static SorelProjectFolder MoveTo(string path, SorelProjectFolder project)
    {
        SafeFile.MoveFolder(project.FolderPath, path);
        var moved = new SorelProjectFolder(path, isReadOnly: false);
        moved.Repair();
        return moved;
    }

    /// <summary>The folder in which that one lies.</summary>
    public static string GetDestinationFolder(string fullFolderPath) => fullFolderPath[..fullFolderPath.LastIndexOf(fullFolderPath.Contains('\\') ? '\\' : '/')];

    public static void CopyProjectFiles(SorelProjectFolder project, string destinationPath, bool copyThumbnail)
    {
        WholeSave.Finish(project);
        CreateDirectoriesInDestination(project.FolderPath, destinationPath);
        foreach (var name in Directory.GetFiles(project.FolderPath, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(project.FolderPath, file)))
        {
            if (!IsClutter(name) && (copyThumbnail || !name.EndsWith(PersistenceUtil.DefaultThumbnailName, StringComparison.Ordinal)))
                SafeFile.Write(Path.Combine(destinationPath, name), File.ReadAllBytes(Path.Combine(project.FolderPath, name)));
        }
    }

    public static void CreateDirectoriesInDestination(string sourcePath, string destinationPath)
    {
        var folders = Directory.GetDirectories(sourcePath, "*", SearchOption.AllDirectories);
        Directory.CreateDirectory(destinationPath);
        foreach (var folder in folders)
            Directory.CreateDirectory(Path.Combine(destinationPath, Path.GetRelativePath(sourcePath, folder)));
    }

    public static void CopyPalette(string templateDirectoryPath, string destinationPath)
    {
        var palettes = Directory.GetFiles(templateDirectoryPath, "palette.json", SearchOption.AllDirectories);
        if (palettes is [var palette])
            SafeFile.WriteIfOther(Path.Combine(destinationPath, Path.GetRelativePath(templateDirectoryPath, palette)), File.ReadAllBytes(palette));
        else
            Logger.Error(palettes.Length > 1 ? "More than one palette was found" : "No palette was found");
    }

    private static SorelProjectFolder CopyTo(SorelProjectFolder project, string path, bool copyThumbnail)
    {
        var isNew = !Directory.Exists(path);
        try
        {
            CopyProjectFiles(project, path, copyThumbnail);
            var copy = new SorelProjectFolder(path, isReadOnly: false);
            copy.Repair();
            return copy;
        }
        catch when (isNew && Directory.Exists(path))
        {
            Directory.Delete(path, recursive: true);
            throw;
        }
    }

    private static bool IsClutter(string name) => name.Contains(".meta", StringComparison.OrdinalIgnoreCase) || name.Contains(".ds_store", StringComparison.OrdinalIgnoreCase)
        || Path.GetExtension(name) is SafeFile.AsideEnding or PersistenceUtil.UnreadableFileEnding;

    /// <summary>Made of the time. Synchronisation knows projects by their ids alone, so no other activity may have it either.</summary>
    private static string NewProjectId(string folder)
    {
        string[] folders = [folder, .. Templates.Select(PathUtility.ActivityFolderPath)];
        for (var ticks = App.Now.Ticks; ; ticks++)
        {
            var id = (int)ticks ^ (int)(ticks >> 32);
            var name = id.ToString(CultureInfo.InvariantCulture);
            if (id != PivraProjectMetaData.SameId && !Array.Exists(folders, taken => Path.Exists(Path.Combine(taken, name))))
                return name;
        }
    }
}
