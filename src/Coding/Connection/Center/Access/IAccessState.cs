using Pivra.Ble.Permissions;

namespace Modules.ConnectionCenter;

/// <summary>What the system has last reported. What has no entry isn't granted.</summary>
public interface IAccessState
{
    Dictionary<PermissionType, HasPermission> Permissions { get; }

    Dictionary<FeatureType, HasFeature> Features { get; }
}
