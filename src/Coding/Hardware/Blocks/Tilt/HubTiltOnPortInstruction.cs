using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that set up the tilt sensor of a hub that they name.</summary>
internal abstract class HubTiltOnPortInstruction(Func<BlockArguments, KivoServiceCommand> getCommand, DevicePort internalPort)
    : AbstractAddressablePortInterruptibleInterpreter(internalPort)
{
    protected override bool IsServiceValid(IKivoService service) => service is KivoTiltSensorThreeAxis;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) => getCommand(arguments);
}
