namespace KivoDeviceSDK;

public interface IKivoVisionSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateMeasuredColorFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateDetectFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateCountFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateReflectionFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateAmbientFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateRGBFrom(KivoVisionSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
