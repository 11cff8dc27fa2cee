namespace KivoDeviceSDK;

public interface IKivoCurrentSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateMilliAmp(KivoCurrentSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
