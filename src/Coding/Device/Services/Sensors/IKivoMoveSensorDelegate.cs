namespace KivoDeviceSDK;

public interface IKivoMoveSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateSpeed(KivoMoveSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
