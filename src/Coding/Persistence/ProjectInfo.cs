/*
 * Presents a project's metadata as IProjectInfo, reading from and writing to the PMetaData object
 * it was given. Setting Name or PaletteLevel changes only memory until SaveToDisk writes the
 * metadata file. That call throws ArgumentException for a template, and does nothing where the
 * folder's strategy is NeverSave.
 */
namespace Programming.Persistence;

internal sealed class ProjectInfo(PMetaData pMetadata, IProjectFolder projectLocation) : IProjectInfo
{
    /// <summary>Of a project that has metadata, as every loaded one does.</summary>
    public ProjectInfo(PProject project)
        : this(project.metaData!, project.ProjectLocation)
    {
    }

    public IProjectFolder ProjectLocation { get; } = projectLocation;

    public string CreationDate => pMetadata.CreationDate;

    public string ModificationDate => pMetadata.ModificationDate;

    public string Name
    {
        get => pMetadata.Name;
        set => pMetadata.name = value;
    }

    public string? Thumbnail => pMetadata.Thumbnail;

    public PaletteLevel PaletteLevel
    {
        get => (PaletteLevel)pMetadata.paletteLevel;
        set => pMetadata.paletteLevel = (int)PaletteUtil.ConvertPaletteLevelToInteger(value);
    }

    public void SaveToDisk() => PersistenceManager.Instance.SaveMetaToDisk(pMetadata, ProjectLocation, evenIfReadOnly: false);
}
