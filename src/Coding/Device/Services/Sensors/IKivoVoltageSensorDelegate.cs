namespace KivoDeviceSDK;

internal interface IKivoVoltageSensorDelegate : IKivoServiceDelegate
{
    void DidUpdateMilliVolts(KivoVoltageSensor sensor, KivoValue? oldValue, KivoValue newValue);
}
