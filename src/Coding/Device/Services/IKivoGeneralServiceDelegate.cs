namespace KivoDeviceSDK;

/// <summary>Hears of everything that happens to any kind of service.</summary>
public interface IKivoGeneralServiceDelegate : IKivoServiceDelegate
{
    void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState);

    void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat);

    void DidUpdateInputFormatCombined(
        IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat);

    /// <summary>Called for every reading, changed or not.</summary>
    void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue);
}
