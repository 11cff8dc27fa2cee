using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Has the sensor on a port send a message by infrared light: four bits for each number, packed as 2 3 0 1 from 1, 2, 3.</summary>
public sealed class SendIRMessageInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    private const int FourBits = 0x0F;

    protected override bool IsServiceValid(IKivoService service) => service is KivoVisionSensor;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service)
    {
        var (a, b, c) = (arguments.Whole(0), arguments.Whole(1), arguments.Whole(2));
        return LightCommands.WriteToVisionSensor(JovVisionSensorMode.IRTx, (byte)(b << 4 | c & FourBits), (byte)(a & FourBits));
    }
}
