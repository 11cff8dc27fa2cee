using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that drive the two motors of a joined pair of ports.</summary>
public abstract class SynchroMotorInterpreter(Func<BlockArguments, IReadOnlyList<KivoServiceCommand>> getMotorCommands)
    : AbstractInterruptibleMotorInterpreter(getMotorCommands)
{
    protected override bool IsMotorServiceValid(IKivoMotorBase motor) => motor.ConnectInfo.VirtualConnection;
}
