using Kivo.Core.Tracking;

namespace Pivra;

/// <summary>What <see cref="Analytics"/> needs of the services' facade.</summary>
public interface ITrackerSource
{
    bool OfflineMode { get; }

    ITrackingService GetTrackingService();

    INavigationTracking GetNavigationTracking();
}
