namespace Pivra.Ble.Permissions;

public interface IPermissionsReporter
{
    /// <summary>Tells whether the permission is granted.</summary>
    event Action<PermissionType, bool>? OnPermissionChanged;
}
