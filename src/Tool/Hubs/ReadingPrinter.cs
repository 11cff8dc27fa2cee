/*
 * Passes each new value of a service to the given action as a "reading", with the names of service
 * and mode, and ignores changes of state and format.
 */
using KivoDeviceSDK;

namespace Tool.Hubs;

/// <summary>Says every reading of a service.</summary>
internal sealed class ReadingPrinter(Action<string, string> say) : IKivoGeneralServiceDelegate
{
    public void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState)
    {
    }

    public void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat)
    {
    }

    public void DidUpdateInputFormatCombined(
        IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat)
    {
    }

    public void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue)
    {
        // Looked up by the value's own mode; without mode information the unit is null and prints
        // as nothing.
        var unit = service.modeInformationForModeNo(newValue.Mode)?.Symbol;
        say("reading", $"{service.ServiceName}, {newValue.ModeName}: {newValue.RawValuesToString()} {unit}");
    }
}
