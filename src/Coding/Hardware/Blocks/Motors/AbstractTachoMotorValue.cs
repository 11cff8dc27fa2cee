using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of what the motor on a port reports.</summary>
internal abstract class AbstractTachoMotorValue(IReadOnlyList<IParameter> operands, SkarvelMotorMode mode) : AbstractAddressablePortValueProvider(operands)
{
    protected override SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments) =>
        new SensorNumber(service?.ioType ?? IOType.JovIOTypeMotor, (int)mode);
}
