/*
 * Answers from the hub's own button when the port is the internal one, and otherwise leaves the
 * reading of mode 1 to the base class.
 */
using KivoDeviceSDK;
using static Programming.KivoDeviceAddressAndPortValueConverter;

namespace Programming.AtomicBlocks;

/// <summary>The pressed button of a remote control, or whether the hub's own is pressed.</summary>
internal sealed class ButtonSensorValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, new SensorNumber(IOType.JovIOTypeRemoteControlButtonSensor, Mode: 1))
{
    protected override object DefaultValue => 0f;

    protected override object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var (address, port) = GetDeviceAddressAndPort(operands[0].IntValue(scope));
        if (port != (int)HubPortCode.Internal)
            return base.GetValue(operands, scope);

        // A hub that isn't found doesn't match the pattern either, so it gives 0 just like a
        // button that isn't pressed.
        return KivoDeviceServiceLocator.GetDevice(address) is { ButtonPressed: true } ? (int)ButtonSensorCode.Power : DefaultValue;
    }
}
