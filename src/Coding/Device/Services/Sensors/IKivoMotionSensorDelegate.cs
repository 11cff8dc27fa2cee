namespace KivoDeviceSDK;

internal interface IKivoMotionSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateCount(KivoMotionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateDistance(KivoMotionSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
