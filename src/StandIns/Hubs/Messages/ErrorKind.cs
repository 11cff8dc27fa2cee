/*
 * Numbers the reasons that an error message gives in its last byte.
 */
namespace StandIns.Hubs.Messages;

internal enum ErrorKind
{
    BufferOverflow = 3,
    CommandNotRecognized = 5,
    InvalidUse = 6,
}
