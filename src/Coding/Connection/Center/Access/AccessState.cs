/*
 * Starts with both tables empty; AccessHandler fills them in place as reports arrive.
 */
using Pivra.Ble.Permissions;

namespace Modules.ConnectionCenter;

internal sealed class AccessState : IAccessState
{
    public Dictionary<PermissionType, HasPermission> Permissions { get; } = [];

    public Dictionary<FeatureType, HasFeature> Features { get; } = [];
}
