using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that act on the one device of a kind on the one hub. An interruption doesn't undo what they did.</summary>
internal abstract class AbstractHardwareInstruction(IOType ioType, Func<BlockArguments, KivoServiceCommand> getCommand) : IInstructionInterpreter
{
    private static readonly ILog Logger = LogManager.GetLogger<AbstractHardwareInstruction>();

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var hubs = thread.Scope.Environment.DeviceManager?.DevicesInState(DeviceState.InterrogationFinished, includeBootLoaderDevices: false) ?? [];
        if (hubs.Count > 1)
            Logger.Warn("Does not support being connected to more than one device at a time");
        if (hubs.FirstOrDefault()?.FindService(ioType, virtualConnection: false) is not { } service)
        {
            completionAction();
            return;
        }

        var command = getCommand(new BlockArguments(instruction.Parameters, thread.Scope));
        Prepare(service);
        LastingSetUps.SendCommand(service, command, _ => completionAction());
    }

    protected virtual void Prepare(IKivoService service)
    {
    }
}
