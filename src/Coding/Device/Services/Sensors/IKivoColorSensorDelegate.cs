namespace KivoDeviceSDK;

internal interface IKivoColorSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateColorIndexFrom(KivoColorSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateTagFrom(KivoColorSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateReflectionFrom(KivoColorSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
