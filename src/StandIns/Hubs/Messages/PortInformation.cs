/*
 * Numbers what the app can ask about a port as a whole.
 */
namespace StandIns.Hubs.Messages;

internal enum PortInformation : byte
{
    Value = 0,
    Modes = 1,
    Combinations = 2,
}
