/*
 * Fixes the numbers that PermissionsPlugin turns into features, and the names in its messages.
 */
namespace StandIns;

public enum PhoneFeature
{
    Bluetooth = 10,
    Location = 20,
}
