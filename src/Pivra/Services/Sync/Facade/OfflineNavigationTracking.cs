/*
 * Implements INavigationTracking with empty methods, so callers can report pages and jumps without
 * a null check, and nothing happens.
 */
using Kivo.Core.Tracking;

namespace Pivra;

/// <summary>Keeps nothing of where the user goes.</summary>
public sealed class OfflineNavigationTracking : INavigationTracking
{
    public void TrackState(string? statename)
    {
    }

    public void TrackState(string? statename, Dictionary<string, int> metrics)
    {
    }

    public void JumpToApp(string appname)
    {
    }

    public void BrowseToUrl(string url)
    {
    }
}
