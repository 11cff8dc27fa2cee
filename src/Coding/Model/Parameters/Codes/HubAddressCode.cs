/*
 * Numbers four hubs from 0, one below their names: Hub4 is 3.
 */
namespace Programming;

internal enum HubAddressCode
{
    Hub1 = 0,
    Hub2 = 1,
    Hub3 = 2,
    Hub4 = 3,
}
