/*
 * Numbers a hub's properties in one byte, from 1 to 18 without gaps; the numbers are part of the
 * messages, so they have to stay as they are.
 */
namespace StandIns.Hubs.Messages;

internal enum HubProperty : byte
{
    Name = 1,
    Button = 2,
    Firmware = 3,
    Hardware = 4,
    SignalStrength = 5,
    Battery = 6,
    BatteryType = 7,
    Manufacturer = 8,
    RadioFirmware = 9,
    ProtocolVersion = 10,
    SystemType = 11,
    NetworkId = 12,
    PrimaryAddress = 13,
    SecondaryAddress = 14,
    NetworkFamily = 15,
    ChargingStatus = 16,
    ChargeVoltagePresent = 17,
    SpeakerVolume = 18,
}
