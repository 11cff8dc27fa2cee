/*
 * Numbers the events that HubPort announces as a byte, so the order of members decides what is
 * sent.
 */
namespace StandIns.Hubs.Ports;

internal enum PortEvent
{
    Detached,
    Attached,
    PairAttached,
}
