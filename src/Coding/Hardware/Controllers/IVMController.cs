using KivoDeviceSDK;

namespace Programming;

public interface IVMController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoBaseVM? vm, CompletionActionFactory completionActionFun);
}
