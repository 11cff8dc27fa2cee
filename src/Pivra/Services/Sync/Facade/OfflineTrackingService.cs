/*
 * Implements ITrackingService without consent, so an event given by its name and parameters is
 * accepted and dropped. It holds no state, so GetTrackingService can hand out a new instance on
 * each call.
 */
using Kivo.Core.Tracking;

namespace Pivra;

/// <summary>The tracker that the app's analytics get: it keeps nothing.</summary>
public sealed class OfflineTrackingService : ITrackingService
{
    public bool HasConsent => false;

    public void TrackCustom(string eventName, Dictionary<string, string>? eventParameters)
    {
    }

    public void TrackNavigation(string pageName) => throw new NotImplementedException();

    public void TrackCustom(string eventName, string actionTarget, Dictionary<string, string>? eventParameters) => throw new NotImplementedException();

    public void ConsentToTrack(bool hasconsent) => throw new NotImplementedException();
}
