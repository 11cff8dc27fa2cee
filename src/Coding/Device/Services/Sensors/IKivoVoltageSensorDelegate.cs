namespace KivoDeviceSDK;

public interface IKivoVoltageSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateMilliVolts(KivoVoltageSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
