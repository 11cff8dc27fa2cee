namespace Programming;

/// <summary>Where projects are kept.</summary>
public interface IPersistence
{
    /// <param name="oldFolder">That of the project to be copied; none for a new project.</param>
    /// <returns>A folder without a project, which may be written to.</returns>
    IProjectFolder CreateNewProjectFolder(IProjectFolder? oldFolder);
}
