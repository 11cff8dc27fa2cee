using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that drive the motor on a port.</summary>
/// <param name="getMotorCommands">A command for each kind of motor that the block can drive.</param>
internal abstract class AbstractInterruptibleMotorInterpreter(Func<BlockArguments, IReadOnlyList<KivoServiceCommand>> getMotorCommands)
    : AbstractAddressablePortInterruptibleInterpreter
{
    protected sealed override bool IsServiceValid(IKivoService service) => service is IKivoMotorBase motor && IsMotorServiceValid(motor);

    protected virtual bool IsMotorServiceValid(IKivoMotorBase motor) => true;

    protected sealed override KivoServiceCommand? GetCommand(BlockArguments arguments, IKivoService service) =>
        getMotorCommands(arguments).FirstOrDefault(command => command.SupportedIOTypes.Contains(service.ioType));

    protected sealed override void SendCommand(KivoServiceCommand command, IKivoService service, CompletionActionFactory completionActionFactory) =>
        MotorCommands.Send(command, (IKivoMotorBase)service, completionActionFactory);
}
