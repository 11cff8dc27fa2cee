/*
 * Ties a command for a single-colour light to its block's completion.
 */
using KivoDeviceSDK;

namespace Programming;

internal interface ISingleColorLightController
{
    void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoSingleColorLight? light, CompletionActionFactory completionActionFun);
}
