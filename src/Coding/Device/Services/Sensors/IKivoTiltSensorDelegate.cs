namespace KivoDeviceSDK;

internal interface IKivoTiltSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateAngle(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateCrash(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateDirection(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
