/*
 * Writes a project's records to its folder as JSON. Both save methods first ask MayWrite, then
 * hand WholeSave a map from relative path to text. SaveMetaToDisk fills that map with the metadata
 * alone, SaveProjectToDisk with whatever TextsOf collects.
 */
namespace Programming.Persistence;

public sealed partial class PersistenceManager
{
    public static bool IsWriteable(IWriteableFolder folder) => folder.SaveStrategy == SaveStrategy.NormalSave;

    public string SerializeToJson(object record) => JsonParser.Parser.SerializeToJson(record);

    /// <exception cref="ArgumentException">The project is a template and <paramref name="evenIfReadOnly"/> is false.</exception>
    public void SaveMetaToDisk(PMetaData metaData, IProjectFolder folder, bool evenIfReadOnly)
    {
        if (MayWrite(folder, evenIfReadOnly))
            WholeSave.Write(folder, new Dictionary<string, string> { [PersistenceUtil.MetadataJsonFileName] = SerializeToJson(metaData) });
    }

    /// <summary>Counts whole or not at all. One that fails or is cut off after it has begun to count is finished by the next load.</summary>
    /// <inheritdoc cref="SaveMetaToDisk"/>
    public void SaveProjectToDisk(PProject project, bool evenIfReadOnly)
    {
        if (MayWrite(project.ProjectLocation, evenIfReadOnly))
            WholeSave.Write(project.ProjectLocation, TextsOf(project));
    }

    /// <summary>
    /// NeverSave gives false even with evenIfReadOnly, so the save is skipped without an error.
    /// SaveInNewFolder throws unless evenIfReadOnly is set.
    /// </summary>
    private static bool MayWrite(IProjectFolder folder, bool evenIfReadOnly)
    {
        if (folder.SaveStrategy == SaveStrategy.SaveInNewFolder && !evenIfReadOnly)
            throw new ArgumentException("Can't save a predefined project - only a copy");
        return folder.SaveStrategy != SaveStrategy.NeverSave;
    }

    /// <summary>
    /// Serializes everything before WholeSave starts, so a record that can't be serialized leaves
    /// the folder as it was. Null metadata or a null play canvas gets no entry.
    /// </summary>
    private Dictionary<string, string> TextsOf(PProject project)
    {
        var texts = new Dictionary<string, string>();
        if (project.metaData is { } metaData)
            texts[PersistenceUtil.MetadataJsonFileName] = SerializeToJson(metaData);
        texts[PersistenceUtil.ProgramJsonFileName] = SerializeToJson(project.program);
        if (project.playCanvas is { } playCanvas)
            texts[PersistenceUtil.PlayCanvasJsonFileName] = SerializeToJson(playCanvas);
        foreach (var block in project.compositeBlockDefinitions)
            texts[PathOf(block) + "/" + PersistenceUtil.CompositeBlockDefJsonFileName] = SerializeToJson(block);
        return texts;
    }

    private static string PathOf(PCompositeBlockDefinition block) => PersistenceUtil.CompositeBlockDefsFolderName + "/" + FolderNameOf(block);

    /// <summary>
    /// A block keeps the folder it was loaded from; one without a folder goes by its type name, so
    /// "abc" is saved as "CompositeBlocks/abc/compositeBlock.json".
    /// </summary>
    private static string FolderNameOf(PCompositeBlockDefinition block) => block.folder?.LocalName ?? block.typeName!;
}
