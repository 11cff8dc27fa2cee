namespace KivoDeviceSDK;

internal interface IKivoCurrentSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateMilliAmp(KivoCurrentSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
