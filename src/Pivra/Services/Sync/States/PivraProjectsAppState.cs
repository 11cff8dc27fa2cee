namespace Pivra.Services.Sync;

public sealed class PivraProjectsAppState
{
    /// <summary>The user's projects that were deleted, on whichever device.</summary>
    public List<int> deletedProjectIDs = [];

    /// <summary>The states of each that its deletion knew, see <see cref="CloudMark.StatesOf"/>. It takes no others along.</summary>
    public Dictionary<int, string[]> deletedStates = [];

    /// <summary>The copies that lie in the user's cloud only for friends to take.</summary>
    public List<int> sharedProjectIDs = [];
}
