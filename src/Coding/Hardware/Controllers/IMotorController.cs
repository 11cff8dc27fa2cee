using KivoDeviceSDK;

namespace Programming;

public interface IMotorController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoMotorBase? motor, CompletionActionFactory completionActionFun);
}
