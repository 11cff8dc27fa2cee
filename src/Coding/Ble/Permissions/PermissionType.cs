namespace Pivra.Ble.Permissions;

public enum PermissionType
{
    Location = 10,
    Storage = 20,
    Microphone = 30,
}
