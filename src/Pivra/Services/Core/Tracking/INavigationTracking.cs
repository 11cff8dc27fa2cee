/*
 * Declares the reports of a navigation tracker: states, with or without metrics, jumps to apps and
 * opened addresses.
 */
namespace Kivo.Core.Tracking;

public interface INavigationTracking
{
    void TrackState(string? statename);

    void TrackState(string? statename, Dictionary<string, int> metrics);

    void JumpToApp(string appname);

    void BrowseToUrl(string url);
}
