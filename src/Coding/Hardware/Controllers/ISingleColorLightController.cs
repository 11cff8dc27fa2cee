using KivoDeviceSDK;

namespace Programming;

public interface ISingleColorLightController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoSingleColorLight? light, CompletionActionFactory completionActionFun);
}
