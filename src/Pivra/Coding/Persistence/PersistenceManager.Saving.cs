/*
 * Turns a project's records into JSON and writes them to its folder. SaveProjectToDisk first asks
 * MayWrite, then takes pairs of path and text from TextsOf and saves them in the order they come.
 * SaveMetaToDisk passes the same gate but writes only the metadata.
 */
namespace Programming.Persistence;

public sealed partial class PersistenceManager
{
    /// <summary>
    /// Stricter than MayWrite, which also lets a SaveInNewFolder project through when
    /// evenIfReadOnly is true.
    /// </summary>
    public static bool IsWriteable(IWriteableFolder folder) => folder.SaveStrategy == SaveStrategy.NormalSave;

    public string SerializeToJson(object record) => JsonParser.Parser.SerializeToJson(record);

    /// <exception cref="ArgumentException">The project is a template and <paramref name="evenIfReadOnly"/> is false.</exception>
    public void SaveMetaToDisk(PMetaData metaData, IProjectFolder folder, bool evenIfReadOnly)
    {
        if (MayWrite(folder, evenIfReadOnly))
            folder.SaveText(PersistenceUtil.MetadataJsonFileName, SerializeToJson(metaData));
    }

    /// <summary>
    /// Writes all files or, when a record has no text, none. The program comes last: whatever stops the others, it finds
    /// its blocks.
    /// </summary>
    /// <inheritdoc cref="SaveMetaToDisk"/>
    public void SaveProjectToDisk(PProject project, bool evenIfReadOnly)
    {
        var folder = project.ProjectLocation;
        if (!MayWrite(folder, evenIfReadOnly))
            return;

        // ToList runs the iterator to its end, so a record that can't be serialized throws before
        // the first file is touched. Looping over TextsOf directly would make each text between
        // two writes and could stop halfway.
        foreach (var (path, json) in TextsOf(project).ToList())
        {
            // A bare file name gives an empty directory part and skips this step; a composite
            // block's path has its folder in front.
            if (Path.GetDirectoryName(path) is { Length: > 0 } subfolder)
                folder.EnsureFolderExists(subfolder);
            folder.SaveText(path, json);
        }
    }

    private static bool MayWrite(IProjectFolder folder, bool evenIfReadOnly)
    {
        // The flag lifts only this exception. A NeverSave folder still gives false below, and the
        // callers then return without writing or throwing.
        if (folder.SaveStrategy == SaveStrategy.SaveInNewFolder && !evenIfReadOnly)
            throw new ArgumentException("Can't save a predefined project - only a copy");
        return folder.SaveStrategy != SaveStrategy.NeverSave;
    }

    private IEnumerable<(string Path, string Json)> TextsOf(PProject project)
    {
        if (project.metaData is { } metaData)
            yield return (PersistenceUtil.MetadataJsonFileName, SerializeToJson(metaData));

        foreach (var block in project.compositeBlockDefinitions)
            yield return (PathOf(block) + "/" + PersistenceUtil.CompositeBlockDefJsonFileName, SerializeToJson(block));

        if (project.playCanvas is { } playCanvas)
            yield return (PersistenceUtil.PlayCanvasJsonFileName, SerializeToJson(playCanvas));

        yield return (PersistenceUtil.ProgramJsonFileName, SerializeToJson(project.program));
    }

    private static string PathOf(PCompositeBlockDefinition block) => PersistenceUtil.CompositeBlockDefsFolderName + "/" + FolderNameOf(block);

    /// <summary>
    /// An existing folder's name wins over typeName, so a block that has a folder is saved there
    /// even if the two differ.
    /// </summary>
    private static string FolderNameOf(PCompositeBlockDefinition block) => block.folder?.LocalName ?? block.typeName!;
}
