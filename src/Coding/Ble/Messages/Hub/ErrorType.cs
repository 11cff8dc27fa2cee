namespace Pivra.Ble.Messages.Hub;

public enum ErrorType
{
    ACK = 1,
    NACK = 2,
    BUFFER_OVERFLOW = 3,
    TIMEOUT = 4,
    COMMAND_NOT_RECOGNIZED = 5,
    INVALID_USE = 6,
}
