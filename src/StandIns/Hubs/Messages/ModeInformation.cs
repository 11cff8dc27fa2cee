/*
 * Numbers what the app can ask about one mode of a port.
 */
namespace StandIns.Hubs.Messages;

internal enum ModeInformation : byte
{
    Name = 0,
    RawRange = 1,
    PercentRange = 2,
    UnitRange = 3,
    Unit = 4,
    Mapping = 5,
    Format = 0x80,
}
