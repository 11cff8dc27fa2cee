namespace Pivra.Ble.Messages.Hub;

public enum HubPropertyOperation
{
    SET = 1,
    ENABLE_UPDATES = 2,
    DISABLE_UPDATES = 3,
    RESET = 4,
    REQUEST_UPDATE = 5,
    UPDATE = 6,
}
