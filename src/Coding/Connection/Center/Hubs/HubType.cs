/*
 * Keys the rows of hub pictures; a device type without its own member counts as Generic.
 */
namespace Modules.ConnectionCenter;

public enum HubType
{
    Generic = 0,
    Hub64 = 1,
    Hub65 = 2,
    Hub66 = 3,
    Hub128 = 4,
}
