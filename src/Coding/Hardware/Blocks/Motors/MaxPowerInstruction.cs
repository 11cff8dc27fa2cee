using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that limit the power of all later runs on certain ports. Nothing is sent yet.</summary>
internal abstract class MaxPowerInstruction(params DevicePort[] ports) : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var maxPower = parameters[0].IntValue(scope);
        foreach (var port in ports)
            MotorWithTachoController.Instance.SetMaxPowerForPort(port, maxPower);
    }
}
