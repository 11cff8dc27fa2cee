/*
 * Keeps the last reported state of Bluetooth and location, and answers whether the app may scan.
 * Requests go out through the requester and answers come back through the reporter's events, whose
 * handlers write them into the one Access object and then raise AccessUpdated. The constructor and
 * each resume of the app ask for the state anew. HasAccessToAll only reads what has arrived by
 * then.
 */
using Kivo.Logger;
using Modules.Common.Observers;
using Pivra.Ble.Permissions;

namespace Modules.ConnectionCenter;

public sealed class AccessHandler : IAccessHandler
{
    private static readonly ILog Logger = LogManager.GetLogger<AccessHandler>();

    private readonly INativeReporter reporter;
    private readonly INativeRequester requester;
    private readonly IApplicationEventObserver applicationEventObserver;
    private readonly bool needsLocation;

    /// <param name="platform">The name of the world's platform.</param>
    public AccessHandler(INativeReporter reporter, INativeRequester requester, IApplicationEventObserver observer, string platform)
    {
        (this.reporter, this.requester, applicationEventObserver) = (reporter, requester, observer);
        // The comparison is exact and case-sensitive; for any other name, location is neither
        // requested from the user nor required.
        needsLocation = platform == "Android";
        reporter.OnFeatureChanged += FeatureChanged;
        reporter.OnPermissionChanged += PermissionChanged;
        observer.ApplicationResumed += Refresh;
        // Comes after the subscriptions, so that an answer that arrives at once isn't missed.
        Refresh();
    }

    public event Action<IAccessState>? AccessUpdated;

    public IAccessState Access { get; } = new AccessState();

    public void Refresh()
    {
        requester.RequestFeatureStatus(FeatureType.Bluetooth);
        requester.RequestPermissionStatus(PermissionType.Location);
        requester.RequestFeatureStatus(FeatureType.Location);
    }

    public void RequestAccess()
    {
        if (needsLocation)
        {
            requester.RequestPermission(PermissionType.Location);
            requester.RequestFeature(FeatureType.Location);
        }

        requester.RequestFeature(FeatureType.Bluetooth);
    }

    public bool HasAccessToAll()
    {
        // All three are worked out before they are combined, so that each missing one gets logged;
        // a single && chain would stop at the first. A missing entry yields a default struct,
        // whose Value is false.
        var mayLocate = !needsLocation || Has(Access.Permissions.GetValueOrDefault(PermissionType.Location).Value, "location permission");
        var canLocate = !needsLocation || Has(Access.Features.GetValueOrDefault(FeatureType.Location).Value, "location feature");
        var hasBluetooth = Has(Access.Features.GetValueOrDefault(FeatureType.Bluetooth).Value, "bluetooth feature");
        return mayLocate && canLocate && hasBluetooth;
    }

    public void Dispose()
    {
        reporter.OnFeatureChanged -= FeatureChanged;
        reporter.OnPermissionChanged -= PermissionChanged;
        applicationEventObserver.ApplicationResumed -= Refresh;
    }

    private static bool Has(bool isGranted, string what)
    {
        if (!isGranted)
            Logger.Info($"Does not have {what}");

        return isGranted;
    }

    private void FeatureChanged(FeatureType type, bool isOn)
    {
        Access.Features[type] = new HasFeature(isOn);
        AccessUpdated?.Invoke(Access);
    }

    private void PermissionChanged(PermissionType type, bool isGranted)
    {
        Access.Permissions[type] = new HasPermission(isGranted);
        AccessUpdated?.Invoke(Access);
    }
}
