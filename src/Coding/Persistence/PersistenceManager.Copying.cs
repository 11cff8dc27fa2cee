namespace Programming.Persistence;

public sealed partial class PersistenceManager
{
    /// <summary>
    /// Saves the copy of a project, with the files that aren't among its records: palette, comments, thumbnail, recordings
    /// and whatever lies beside its own blocks. From then on these blocks belong to the copy's folder.
    /// </summary>
    public void CopyProjectResources(PProject oldProject, PProject newProject)
    {
        SaveProjectToDisk(newProject, evenIfReadOnly: false);

        var (source, target) = (oldProject.ProjectLocation, newProject.ProjectLocation);
        var thumbnail = oldProject.metaData?.thumbnail;
        string?[] files = [PersistenceUtil.PaletteJsonFileName, PersistenceUtil.CommentsJsonFileName, PersistenceUtil.IsPictureName(thumbnail) ? thumbnail : null];
        foreach (var file in files.OfType<string>().Where(source.FileExists))
            target.SaveBinaryData(file, source.LoadBinaryData(file, isRequired: true)!);

        CopyMissingFiles(source, target, PersistenceUtil.RecordedAudioFolderName);
        foreach (var block in newProject.compositeBlockDefinitions)
        {
            CopyMissingFiles(source, target, PathOf(block));
            block.folder = new ProjectFolderCompositeBlockFolder(target, FolderNameOf(block));
        }
    }

    private static void CopyMissingFiles(IProjectFolder source, IProjectFolder target, string path)
    {
        foreach (var file in source.GetFilesInDirectory(path) ?? [])
        {
            if (target.FileExists(file))
                continue;

            target.EnsureFolderExists(path);
            target.SaveBinaryData(file, source.LoadBinaryData(file, isRequired: true)!);
        }

        foreach (var subfolder in source.GetSubdirectories(path) ?? [])
            CopyMissingFiles(source, target, subfolder);
    }
}
