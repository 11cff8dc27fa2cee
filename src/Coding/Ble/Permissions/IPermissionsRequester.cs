namespace Pivra.Ble.Permissions;

/// <summary>Every request is answered later by <see cref="IPermissionsReporter.OnPermissionChanged"/>.</summary>
public interface IPermissionsRequester
{
    /// <summary>Asks for the present state only.</summary>
    void RequestPermissionStatus(PermissionType permission);

    /// <summary>May ask the user first.</summary>
    void RequestPermission(PermissionType permission);
}
