using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Limits the power of all later runs on the port. Nothing is sent yet.</summary>
public sealed class TachoMotorMaxPowerInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var port = DevicePort.DevicePortByIndex(parameters[0].IntValue(scope));
        MotorWithTachoController.Instance.SetMaxPowerForPort(port, parameters[1].IntValue(scope));
    }
}
