using KivoDeviceSDK;

namespace Programming;

internal interface IRGBLightController
{
    /// <param name="mode">In which the light understands the command.</param>
    void SendCommandAndHandleCancelAction(
        KivoServiceCommand? command, IKivoRGBLight? light, CompletionActionFactory completionActionFun, KivoRGBLight.RGBLightMode mode);
}
