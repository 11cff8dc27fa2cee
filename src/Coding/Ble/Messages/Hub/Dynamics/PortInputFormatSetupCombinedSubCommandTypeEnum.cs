namespace Pivra.Ble.Messages.Hub.Dynamics;

public enum PortInputFormatSetupCombinedSubCommandTypeEnum
{
    SET_MODE_AND_DATA = 1,
    LOCK = 2,
    UNLOCK_AND_START_MULTI_UPDATE_ENABLED = 3,
    UNLOCK_AND_START_MULTI_UPDATE_DISABLED = 4,
    RESET = 6,
}
