using KivoDeviceSDK;

namespace Programming;

/// <summary>For motors with a tachometer, single ones and pairs. Keeps the maximum power that a program sets for a port.</summary>
public sealed class MotorWithTachoController()
    : ServiceController<MotorWithTachoController, IKivoTachoMotor>("Cannot run tacho motor - no motor service or command found"), IMotorController
{
    /// <summary>In percent. It counts for the port of that name on every hub.</summary>
    private readonly Dictionary<DevicePort, int> maxPowerByPort = [];

    public override IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoMotorBase? motor, CompletionActionFactory completionActionFun) =>
        Send(command, motor, completionActionFun);

    /// <param name="maxPower">In percent. Its sign doesn't matter.</param>
    public void SetMaxPowerForPort(DevicePort port, int maxPower)
    {
        var power = (int)Math.Min(Math.Abs((long)maxPower), KivoTachoMotorCommon.MaxAllowedPower);
        Logger.Debug($"Setting port:maxpower {port}:{power}");
        maxPowerByPort[port] = power;
    }

    /// <summary>Forgets the maximum powers that a program has set.</summary>
    public void ResetMaxPower() => maxPowerByPort.Clear();

    protected override void Prepare(KivoServiceCommand command, IKivoTachoMotor motor)
    {
        SetMaxPowerIfApplicable(motor, command);
        (command as ITachoMotorCommandWithProfileConfig)?.SetProfileConfiguration(MotorWithTachoProfileConfiguration.Both);
    }

    protected override void Cancel(KivoServiceCommand command, IKivoTachoMotor motor) => motor.SendCommand(new KivoTachoMotorCommon.BrakeCommand());

    private void SetMaxPowerIfApplicable(IKivoTachoMotor motor, KivoServiceCommand command)
    {
        if (command is not ITachoMotorCommandWithMaxPower limited)
            return;

        var port = DevicePort.DevicePortFromNumber(motor.ConnectInfo.PortID, motor.Device);
        Logger.Debug($"Getting max power for number, label: {motor.ConnectInfo.PortID}, {port}");
        if (maxPowerByPort.TryGetValue(port, out var maxPower))
            limited.SetMaxPower(maxPower);
    }
}
