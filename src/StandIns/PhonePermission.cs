/*
 * Fixes the numbers that PermissionsPlugin turns into permissions, and the names in its messages.
 */
namespace StandIns;

public enum PhonePermission
{
    Location = 10,
    Storage = 20,
    Microphone = 30,
    Camera = 40,
}
