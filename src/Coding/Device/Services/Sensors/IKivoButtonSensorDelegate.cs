namespace KivoDeviceSDK;

internal interface IKivoButtonSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateButton(KivoButtonSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
