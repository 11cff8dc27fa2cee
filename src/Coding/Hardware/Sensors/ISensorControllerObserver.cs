/*
 * Receives readings from SensorController, which stores each one before passing it on.
 */
using KivoDeviceSDK;

namespace Programming;

public interface ISensorControllerObserver
{
    void DidUpdateSensorValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue);
}
