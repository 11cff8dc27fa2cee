/*
 * Lets motors with and without a tachometer be driven alike.
 */
using KivoDeviceSDK;

namespace Programming;

internal interface IMotorController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoMotorBase? motor, CompletionActionFactory completionActionFun);
}
