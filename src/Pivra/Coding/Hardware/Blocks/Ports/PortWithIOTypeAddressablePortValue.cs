using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>The port on which a hub has the first device of a kind.</summary>
public sealed class PortWithIOTypeAddressablePortValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var address = operands[0].IntValue(scope);
        var ioType = (IOType)operands[1].IntValue(scope);
        return PortCode.Of(FindHub(address)?.FindService(ioType, virtualConnection: false));
    }

    /// <summary>Ready or not.</summary>
    private static IKivoDevice? FindHub(int address) => ZIBInterface.Instance?.DeviceAddressLookup is { } addressBook
        ? addressBook.GetKivoDeviceForAddress(address)
        : KivoDeviceServiceLocator.GetDevice(address);
}
