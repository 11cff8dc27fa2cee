namespace Kivo.Core.Tracking;

/// <summary>One event. The names are the keys of the format.</summary>
public sealed record TrackingEventDataEntry(
    string action,
    string action_target,
    string pagename,
    DateTimeOffset timestamp,
    int seconds_since_launch,
    int days_since_install,
    bool loggedIn,
    int authLevel,
    Dictionary<string, string> parameters);
