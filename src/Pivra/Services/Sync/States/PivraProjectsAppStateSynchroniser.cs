using Halix;
using Kivo.Core.Promises;

namespace Pivra.Services.Sync;

/// <summary>Knows which of the projects in the cloud must not come down to a device.</summary>
public sealed class PivraProjectsAppStateSynchroniser()
    : StateSynchroniser<PivraProjectsAppState>(SynchronisationUtil.ProjectsAppStatePath, SynchronisationUtil.PivraProjectsAppStateIdentifier)
{
    private const string Failure = "Could not download projects app state";

    /// <summary>A copy.</summary>
    public List<int> DeletedProjectIDs => [.. Local.deletedProjectIDs];

    /// <summary>A copy.</summary>
    public List<int> SharedProjectIDs => [.. Local.sharedProjectIDs];

    /// <summary>Whether the latest run has brought the cloud's lists. Without them no project may move.</summary>
    public bool IsUpToDate { get; private set; }

    public void OnProgramDeleted(SorelProjectFolder projectFolder)
    {
        Local.deletedProjectIDs.Add(projectFolder.GetProjectID());
        SaveStateLocally();
    }

    /// <summary>The cloud is told at once, beside any run.</summary>
    public void OnProgramShared(SorelProjectFolder projectFolder)
    {
        Local.sharedProjectIDs.Add(projectFolder.GetProjectID());
        SaveStateLocally();
        PullMergeAndPush(Failure).Catch(error => Logger.Error($"{Failure}: {error.Message}")).Done();
    }

    public override void Reset()
    {
        IsUpToDate = false;
        base.Reset();
    }

    protected override async Promise Step()
    {
        IsUpToDate = false;
        IsUpToDate = await PullMergeAndPush(Failure);
    }

    protected override void Merge(PivraProjectsAppState other, PivraProjectsAppState into)
    {
        into.deletedProjectIDs = [.. into.deletedProjectIDs.Union(other.deletedProjectIDs)];
        into.sharedProjectIDs = [.. into.sharedProjectIDs.Union(other.sharedProjectIDs)];
    }
}
