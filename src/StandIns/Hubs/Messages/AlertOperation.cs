/*
 * Numbers, in one byte, what a message does with an alert.
 */
namespace StandIns.Hubs.Messages;

internal enum AlertOperation : byte
{
    Subscribe = 1,
    Unsubscribe = 2,
    Request = 3,
    Update = 4,
}
