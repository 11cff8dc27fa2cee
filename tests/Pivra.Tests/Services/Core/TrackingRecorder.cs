/*
 * Acts as the tracking source and as both services that it hands out, so that one object collects
 * the calls for a test to check afterwards. Plain states and custom events go to Heard in the
 * order of the calls. The remaining tracking methods throw, so code that unexpectedly uses one
 * fails at that call.
 */
using Kivo.Core.Tracking;

namespace Pivra.Tests.Services.Core;

/// <summary>Hears what the usage tracking is told.</summary>
internal sealed class TrackingRecorder : ITrackerSource, ITrackingService, INavigationTracking
{
    public List<string?> Heard { get; } = [];

    public List<Dictionary<string, string>> Parameters { get; } = [];

    public bool OfflineMode { get; set; }

    public bool HasConsent => false;

    public ITrackingService GetTrackingService() => this;

    public INavigationTracking GetNavigationTracking() => this;

    public void TrackState(string? statename) => Heard.Add(statename);

    public void TrackCustom(string eventName, Dictionary<string, string>? eventParameters)
    {
        Heard.Add($"{eventName} {Analytics.StringifyDictionary(eventParameters!)}");
        // Added for custom events only, so positions here don't match those in Heard. The caller's
        // own dictionary is kept, and later changes to it show.
        Parameters.Add(eventParameters!);
    }

    public void TrackState(string? statename, Dictionary<string, int> metrics) => throw new NotSupportedException();

    public void TrackCustom(string eventName, string actionTarget, Dictionary<string, string>? eventParameters) => throw new NotSupportedException();

    public void TrackNavigation(string pageName) => throw new NotSupportedException();

    public void ConsentToTrack(bool hasconsent) => throw new NotSupportedException();

    public void JumpToApp(string appname) => throw new NotSupportedException();

    public void BrowseToUrl(string url) => throw new NotSupportedException();
}
