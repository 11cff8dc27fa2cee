namespace Kivo.Core.Tracking;

/// <summary>Events of one session: one in a file, all of them in a batch. The names are the keys of the format.</summary>
/// <param name="version">The device's model.</param>
/// <param name="experience">Null until it is sent.</param>
/// <param name="samplingrate">-1 while none is known.</param>
public sealed record TrackingEventData(
    string sessionid,
    string platform,
    string version,
    string? experience,
    string trackmanversion,
    string appversion,
    string appname,
    int samplingrate,
    List<TrackingEventDataEntry> data);
