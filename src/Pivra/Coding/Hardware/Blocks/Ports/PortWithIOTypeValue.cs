using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>The port on which the first device of a kind is.</summary>
public sealed class PortWithIOTypeValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object GetValue(IParameter operand, IValueReadAccess scope) =>
        PortCode.Of(KivoDeviceServiceLocator.FindService((IOType)operand.IntValue(scope)));
}
