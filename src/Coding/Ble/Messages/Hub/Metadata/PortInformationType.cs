namespace Pivra.Ble.Messages.Hub.Metadata;

public enum PortInformationType
{
    VALUE = 0,
    MODE_INFO = 1,
    ALLOWED_MODE_COMBINATIONS = 2,
}
