namespace Programming.Persistence;

/// <summary>An open project. Each of its parts has a file of its own.</summary>
public sealed partial class PProject
{
    /// <summary>None while the project has none that can be read.</summary>
    public PMetaData? metaData;

    public PProject(
        PMetaData? metaData,
        IProjectFolder projectLocation,
        PProgram program,
        PPlayCanvas? playCanvas,
        List<PCompositeBlockDefinition>? compositeBlockDefinitions)
    {
        this.metaData = metaData;
        ProjectLocation = projectLocation;
        this.program = program;
        this.playCanvas = playCanvas;
        this.compositeBlockDefinitions = compositeBlockDefinitions ?? [];
    }

    /// <summary>The same project in another folder, made now. It shares everything but the metadata.</summary>
    public PProject(PProject source, IProjectFolder newProjectLocation)
        : this(
            source.metaData?.WithNewCreationAndModificationTimestamps(),
            newProjectLocation,
            source.program,
            source.playCanvas,
            source.compositeBlockDefinitions)
    {
    }

    public IProjectFolder ProjectLocation { get; }

    public PProgram program { get; }

    public PPlayCanvas? playCanvas { get; }

    public List<PCompositeBlockDefinition> compositeBlockDefinitions { get; }

    public bool HasAnyCompositeBlockDefinitions => compositeBlockDefinitions.Count > 0;
}
