namespace Pivra.Ble.Permissions;

public enum FeatureType
{
    Bluetooth = 10,
    Location = 20,
}
