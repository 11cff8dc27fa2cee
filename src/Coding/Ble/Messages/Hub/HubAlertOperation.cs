namespace Pivra.Ble.Messages.Hub;

public enum HubAlertOperation
{
    ENABLE_UPDATES = 1,
    DISABLE_UPDATES = 2,
    REQUEST_UPDATE = 3,
    UPDATE = 4,
}
