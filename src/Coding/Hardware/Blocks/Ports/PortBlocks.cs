using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Puts a hub's address and a port together: see <see cref="KivoDeviceAddressAndPortValueConverter"/>.</summary>
internal sealed class KivoDeviceAddressAndPortSelectionValue(IParameter hub, IParameter port)
    : OperatorValue(hub, port, static (hub, port) => Combine(Rounding.HalfAwayFromZero(hub), Rounding.HalfAwayFromZero(port)))
{
    private static int Combine(int hub, int port)
    {
        var address = hub * KivoDeviceAddressAndPortValueConverter.addressEncodeOffset;
        return port == (int)HubPortCode.Internal ? port - address : port + address;
    }
}

/// <summary>The port on which a hub has the first device of a kind.</summary>
internal sealed class PortWithIOTypeAddressablePortValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var address = operands[0].IntValue(scope);
        var ioType = (IOType)operands[1].IntValue(scope);
        return PortCode.Of(FindHub(address)?.FindService(ioType, virtualConnection: false));
    }

    /// <summary>Ready or not.</summary>
    private static IKivoDevice? FindHub(int address) => ZIBInterface.Instance?.DeviceConnection?.DeviceAddressLookup is { } addressBook
        ? addressBook.GetKivoDeviceForAddress(address)
        : KivoDeviceServiceLocator.GetDevice(address);
}

/// <summary>The port on which the first device of a kind is.</summary>
internal sealed class PortWithIOTypeValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object GetValue(IParameter operand, IValueReadAccess scope) =>
        PortCode.Of(KivoDeviceServiceLocator.FindService((IOType)operand.IntValue(scope)));
}
