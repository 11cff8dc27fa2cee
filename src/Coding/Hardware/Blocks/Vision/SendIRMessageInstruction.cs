using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Has the sensor on a port send three numbers of four bits by infrared light: 1, 2 and 3 become the bytes 23 01.</summary>
internal sealed class SendIRMessageInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    private const int FourBits = 0x0F;

    protected override bool IsServiceValid(IKivoService service) => service is KivoVisionSensor;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service)
    {
        var (a, b, c) = (arguments.Whole(0), arguments.Whole(1), arguments.Whole(2));
        return VisionCommands.Write(JovVisionSensorMode.IRTx, (byte)(b << 4 | c & FourBits), (byte)(a & FourBits));
    }
}
