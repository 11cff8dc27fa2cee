namespace Programming;

public sealed class ProjectCreatedEventArgs(IProjectInfo projectInfo) : EventArgs
{
    public IProjectInfo ProjectInfo { get; } = projectInfo;
}
