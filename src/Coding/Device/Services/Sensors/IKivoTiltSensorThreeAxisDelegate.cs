namespace KivoDeviceSDK;

internal interface IKivoTiltSensorThreeAxisDelegate : IKivoServiceDelegate
{
    void DidUpdateAngle(KivoTiltSensorThreeAxis sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateImpact(KivoTiltSensorThreeAxis sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateDirection(KivoTiltSensorThreeAxis sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateAcceleration(KivoTiltSensorThreeAxis sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateOrientation(KivoTiltSensorThreeAxis sensor, KivoValue? oldValue, KivoValue newValue);
}
