/*
 * Hands commands to the base class, which completes the block at once if the motor isn't an
 * IKivoMotor.
 */
using KivoDeviceSDK;

namespace Programming;

/// <summary>For motors without a tachometer.</summary>
public sealed class MotorController()
    : ServiceController<MotorController, IKivoMotor>("Cannot run PWM motor - no motor service or command found"), IMotorController
{
    public void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoMotorBase? motor, CompletionActionFactory completionActionFun) =>
        Send(command, motor, completionActionFun);

    /// <summary>
    /// Braking ends any command, so it doesn't matter which one was interrupted.
    /// </summary>
    protected override void Cancel(KivoServiceCommand command, IKivoMotor motor) => motor.SendCommand(new KivoMotor.BrakeCommand());
}
