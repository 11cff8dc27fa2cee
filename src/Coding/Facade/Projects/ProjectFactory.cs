using Programming.Persistence;

namespace Programming;

/// <summary>Writes new projects into folders that the host makes.</summary>
internal sealed class ProjectFactory(PersistenceManager persistenceManager, IPersistence persistence)
{
    public IProjectFolder CreateProject(ProjectOptions projectOptions) => Write(projectOptions).ProjectLocation;

    public void CreateAsync(ProjectOptions projectOptions, Action<ProjectCreatedEventArgs>? onComplete)
    {
        var project = Write(projectOptions);
        onComplete?.Invoke(new ProjectCreatedEventArgs(new ProjectInfo(project)));
    }

    private PProject Write(ProjectOptions projectOptions)
    {
        var project = PProjectFactory.Create(persistence, projectOptions);
        persistenceManager.SaveProjectToDisk(project, evenIfReadOnly: false);
        return project;
    }
}
