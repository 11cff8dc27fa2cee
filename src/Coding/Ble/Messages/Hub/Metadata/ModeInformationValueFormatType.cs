namespace Pivra.Ble.Messages.Hub.Metadata;

public enum ModeInformationValueFormatType
{
    TYPE_8BIT = 0,
    TYPE_16BIT = 1,
    TYPE_32BIT = 2,
    TYPE_FLOAT = 3,
}
