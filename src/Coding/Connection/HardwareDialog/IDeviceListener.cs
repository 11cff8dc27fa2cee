/*
 * Takes the request to show a hub's information page, which HardwareDialog answers by opening
 * HardwareDeviceInfo.
 */
using KivoDeviceSDK;

namespace Pivra.Connection;

public interface IDeviceListener
{
    void OpenHardwareDeviceInfo(IKivoDevice device);
}
