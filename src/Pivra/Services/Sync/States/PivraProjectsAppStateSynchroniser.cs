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

    /// <param name="known">The project as it was here. If it couldn't be read, the deletion takes all but new work.</param>
    internal void OnProgramDeleted(int id, ProjectState? known)
    {
        Local.deletedProjectIDs.Add(id);
        if (known is not null)
            AddStates(id, known.SentStates, Local);
        if (known?.Mark?.Copy is { } copy)
            Local.deletedCopies.Add(copy);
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

    /// <summary>Whether that copy is known to hold nothing else. Any other must come down to be looked at.</summary>
    internal bool IsDeletedCopy(ProjectModel cloudCopy) => Local.deletedCopies.Contains(CloudMark.NameOf(cloudCopy));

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
        into.deletedCopies = [.. into.deletedCopies.Union(other.deletedCopies)];
        into.sharedProjectIDs = [.. into.sharedProjectIDs.Union(other.sharedProjectIDs)];
        foreach (var (id, states) in other.deletedStates)
            AddStates(id, states, into);
    }

    private static void AddStates(int id, IEnumerable<string> states, PivraProjectsAppState into) =>
        into.deletedStates[id] = [.. into.deletedStates.GetValueOrDefault(id, []).Union(states)];
}
