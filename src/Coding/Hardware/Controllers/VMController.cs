using KivoDeviceSDK;

namespace Programming;

/// <summary>For the programs that are stored in a hub. What they have begun goes on, whatever becomes of the strip.</summary>
public sealed class VMController()
    : ServiceController<VMController, IKivoBaseVM>("Cannot set VM - no VM service or command found"), IVMController
{
    public void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoBaseVM? vm, CompletionActionFactory completionActionFun) =>
        Send(command, vm, completionActionFun);

    protected override void Cancel(KivoServiceCommand command, IKivoBaseVM vm) => Logger.Debug("VM command cancelled: " + command.GetType().Name);
}
