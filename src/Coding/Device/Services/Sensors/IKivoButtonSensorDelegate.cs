namespace KivoDeviceSDK;

public interface IKivoButtonSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateButton(KivoButtonSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
