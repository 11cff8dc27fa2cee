namespace KivoDeviceSDK;

internal interface IKivoMoveSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateSpeed(KivoMoveSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
