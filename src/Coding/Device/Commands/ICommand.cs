/*
 * Turns a command into the message for one port of one hub.
 */
using Pivra.Ble.Messages.Hub;

namespace KivoDeviceSDK;

public abstract class ICommand
{
    public abstract KivoMessage AsMessage(uint hubID, uint portID);
}
