/*
 * Ties a command for an IKivoBaseVM to its block's completion.
 */
using KivoDeviceSDK;

namespace Programming;

internal interface IVMController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoBaseVM? vm, CompletionActionFactory completionActionFun);
}
