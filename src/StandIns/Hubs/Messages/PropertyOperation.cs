/*
 * Numbers, in one byte, what a message does with a hub property.
 */
namespace StandIns.Hubs.Messages;

internal enum PropertyOperation : byte
{
    Set = 1,
    Subscribe = 2,
    Unsubscribe = 3,
    Reset = 4,
    Request = 5,
    Update = 6,
}
