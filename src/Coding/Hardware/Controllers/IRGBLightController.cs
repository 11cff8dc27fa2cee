using KivoDeviceSDK;

namespace Programming;

public interface IRGBLightController
{
    /// <param name="mode">In which the light understands the command.</param>
    void SendCommandAndHandleCancelAction(
        KivoServiceCommand? command, IKivoRGBLight? light, CompletionActionFactory completionActionFun, KivoRGBLight.RGBLightMode mode);
}
