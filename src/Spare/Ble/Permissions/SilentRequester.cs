namespace Pivra.Ble.Permissions;

/// <summary>For platforms without the permissions plugin: no answer ever comes.</summary>
public abstract class SilentRequester : INativeRequester
{
    public void RequestPermissionStatus(PermissionType permission)
    {
    }

    public void RequestPermission(PermissionType permission)
    {
    }

    public void RequestFeatureStatus(FeatureType feature)
    {
    }

    public void RequestFeature(FeatureType feature)
    {
    }
}
