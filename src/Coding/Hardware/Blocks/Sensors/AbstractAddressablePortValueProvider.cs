using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the values that name in their first parameter the port from which they are read.</summary>
/// <param name="internalPort">The built-in device that port −1 stands for, if any.</param>
internal abstract class AbstractAddressablePortValueProvider(IReadOnlyList<IParameter> operands, DevicePort? internalPort = null)
    : TernaryOperatorValue(operands)
{
    /// <summary>Stands in where there is no reading.</summary>
    protected virtual object? DefaultValue => internalPort is null ? null : 0f;

    protected override object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var (service, port) = GetService(operands[0].IntValue(scope));
        if (ChooseNumber(service, new BlockArguments(operands, scope, First: 1)) is not { } number)
            return DefaultValue;

        return number.In(SensorController.Instance.LatestReading(number.Type, port, number.Mode, service?.Device)) ?? DefaultValue;
    }

    /// <param name="service">None when nothing is on the port; a number is then only wanted for made-up readings.</param>
    /// <param name="arguments">Those after the port.</param>
    /// <returns>None when the device doesn't have the value.</returns>
    protected abstract SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments);

    /// <returns>No port for any port.</returns>
    protected virtual (IKivoService? Service, DevicePort? Port) GetService(int combinedDeviceAddressAndPortValue) => internalPort is null
        ? KivoDeviceServiceLocator.GetService(combinedDeviceAddressAndPortValue)
        : KivoDeviceServiceLocator.GetService(combinedDeviceAddressAndPortValue, internalPort);
}
