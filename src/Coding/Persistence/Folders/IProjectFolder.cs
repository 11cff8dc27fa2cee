namespace Programming;

/// <summary>Where a project is kept.</summary>
public interface IProjectFolder : IInspectableReadableFolder, IWriteableFolder
{
    /// <summary>Its path, where it has one.</summary>
    string DebugName { get; }

    void DeleteFile(string pathWithinProjectFolder);

    void DeleteSubdirectory(string pathWithinProjectFolder);

    void DeleteProject();
}
