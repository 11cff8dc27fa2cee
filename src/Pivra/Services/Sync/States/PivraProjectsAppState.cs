namespace Pivra.Services.Sync;

public sealed class PivraProjectsAppState
{
    /// <summary>The user's projects that were deleted, on whichever device.</summary>
    public List<int> deletedProjectIDs = [];

    /// <summary>The states of each that its deletion knew, by their names in its <see cref="ProjectHistory"/>. It takes no others along.</summary>
    public Dictionary<int, string[]> deletedStates = [];

    /// <summary>The copies in the cloud that held such a state, see <see cref="CloudMark.Copy"/>. None of them needs to come down to be looked at.</summary>
    public List<string> deletedCopies = [];

    /// <summary>The copies that lie in the user's cloud only for friends to take.</summary>
    public List<int> sharedProjectIDs = [];
}
