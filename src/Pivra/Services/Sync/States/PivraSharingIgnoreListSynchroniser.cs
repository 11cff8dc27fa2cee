using Kivo.Core.Promises;

namespace Pivra.Services.Sync;

/// <summary>Knows which of the friends' projects the user has taken or refused, on whichever device.</summary>
public sealed class PivraSharingIgnoreListSynchroniser()
    : StateSynchroniser<PivraSharingIgnoreListSynchroniser.IgnoreList>(SynchronisationUtil.DataPath("SerialisedIgnoreList.json"), SynchronisationUtil.PivraProjectSharingIgnoreListIdentifier)
{
    public IgnoreList LocalIgnoreList => Local;

    public IReadOnlyList<string> GetIgnoreList() => Local.ProjectIds;

    /// <summary>The cloud hears of it with the next run.</summary>
    public void AddToIgnoreList(string projectId) => MergeIntoLocal(new IgnoreList { ProjectIds = [projectId] });

    protected override async Promise Step() => await PullMergeAndPush("Could not download project sharing ignore list");

    protected override void Merge(IgnoreList other, IgnoreList into) =>
        into.ProjectIds.AddRange([.. other.ProjectIds.Except(into.ProjectIds, StringComparer.OrdinalIgnoreCase)]);

    public sealed class IgnoreList
    {
        public List<string> ProjectIds = [];
    }
}
