/*
 * Numbers, in one byte, the conditions that alerts are about.
 */
namespace StandIns.Hubs.Messages;

internal enum HubAlert : byte
{
    LowBattery = 1,
    HighCurrent = 2,
    WeakSignal = 3,
    HighPower = 4,
}
