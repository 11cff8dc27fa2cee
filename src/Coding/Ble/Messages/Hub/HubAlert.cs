namespace Pivra.Ble.Messages.Hub;

public enum HubAlert
{
    LOW_VOLTAGE = 1,
    HIGH_CURRENT = 2,
    LOW_SIGNAL_STRENGTH = 3,
    HIGH_POWER_USE = 4,
}
