using Halix;
using Kivo.Core.Promises;
using Kivo.Sync;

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

    /// <param name="known">The states that it may take along, see <see cref="CloudMark.StatesOf"/>. Without them, it takes all but new work.</param>
    public void OnProgramDeleted(SorelProjectFolder projectFolder, string[]? known)
    {
        var id = projectFolder.GetProjectID();
        Local.deletedProjectIDs.Add(id);
        if (known is not null)
            AddStates(id, known, Local);
        SaveStateLocally();
    }

    /// <summary>The cloud is told at once, beside any run.</summary>
    public void OnProgramShared(SorelProjectFolder projectFolder)
    {
        Local.sharedProjectIDs.Add(projectFolder.GetProjectID());
        SaveStateLocally();
        PullMergeAndPush(Failure).Catch(error => Logger.Error($"{Failure}: {error.Message}")).Done();
    }

    /// <summary>Whether the user has deleted that work, and not only an earlier state of the project.</summary>
    internal bool IsDeleted(ProjectState copy) => Local.deletedProjectIDs.Contains(copy.Record.id)
        && (Local.deletedStates.TryGetValue(copy.Record.id, out var known) ? copy.IsAmong(known) : !copy.HasNewWork);

    /// <summary>The same, as far as it can be told without bringing the copy down.</summary>
    internal bool IsDeleted(int id, ProjectModel cloudCopy) => Local.deletedProjectIDs.Contains(id)
        && (!Local.deletedStates.TryGetValue(id, out var known) || known.Contains(CloudMark.NameOf(cloudCopy)));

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
        foreach (var (id, states) in other.deletedStates)
            AddStates(id, states, into);
    }

    private static void AddStates(int id, string[] states, PivraProjectsAppState into) =>
        into.deletedStates[id] = [.. into.deletedStates.GetValueOrDefault(id, []).Union(states)];
}
