namespace Kivo.Core.Tracking;

public interface ITrackingService
{
    bool HasConsent { get; }

    void TrackNavigation(string pageName);

    void TrackCustom(string eventName, Dictionary<string, string>? eventParameters);

    void TrackCustom(string eventName, string actionTarget, Dictionary<string, string>? eventParameters);

    /// <summary>Events are written either way; they leave the device only with consent.</summary>
    void ConsentToTrack(bool hasconsent);
}
