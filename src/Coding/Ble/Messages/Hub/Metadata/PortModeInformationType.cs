namespace Pivra.Ble.Messages.Hub.Metadata;

public enum PortModeInformationType
{
    NAME = 0,
    RAW = 1,
    PCT = 2,
    SI = 3,
    SYMBOL = 4,
    MAPPING = 5,
    VALUE_FORMAT = 128,
}
