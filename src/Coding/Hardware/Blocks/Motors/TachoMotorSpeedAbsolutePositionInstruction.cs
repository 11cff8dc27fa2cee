/*
 * Turns a requested shaft angle into a target on the motor's running counter, since the command
 * sent takes a counter position. GetCommand reads the latest counter and absolute angle,
 * FindTarget combines them with the wanted angle and direction, and SendCommand passes the result
 * on through MotorCommands.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Turns the shaft to an angle within its turn, the shortest way or in one direction.</summary>
internal sealed class TachoMotorSpeedAbsolutePositionInstruction : AbstractAddressablePortInterruptibleInterpreter, ISensorReader
{
    private const int FULL_ROTATION_DEGREES = 360;
    private const int HALF_ROTATION_DEGREES = 180;

    public IReadOnlyList<IOType> HardwareTypeIds => IOTypes.TachoMotors;

    protected override bool IsServiceValid(IKivoService service) => service is IKivoTachoMotor;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service)
    {
        var speed = arguments.Percent(0);
        var angle = arguments.Whole(1);
        var direction = (RotationDirectionCode)arguments.Whole(2);
        var endState = (MotorEndStateCode)arguments.Whole(3);
        var waits = arguments.Truth(4);
        var position = GetLatestPositionValue(SkarvelMotorMode.Position, service);
        var absolutePosition = GetLatestPositionValue(SkarvelMotorMode.AbsolutePosition, service);
        // The chosen direction shows only in the target, and the speed goes out as given. An end
        // state other than Drift or Hold means braking.
        return new KivoTachoMotorCommon.SetSpeedPositionCommand
        {
            Speed = speed,
            Position = Rounding.TowardsZero(FindTarget(position, absolutePosition, angle, direction)),
            EndState = endState switch
            {
                MotorEndStateCode.Drift => MotorWithTachoEndState.Drifting,
                MotorEndStateCode.Hold => MotorWithTachoEndState.Holding,
                _ => MotorWithTachoEndState.Braking,
            },
            RequestFeedback = waits,
        };
    }

    protected override void SendCommand(KivoServiceCommand command, IKivoService service, CompletionActionFactory completionActionFactory) =>
        MotorCommands.Send(command, (IKivoMotorBase)service, completionActionFactory);

    private static int GetLatestPositionValue(SkarvelMotorMode mode, IKivoService motor)
    {
        var port = DevicePort.DevicePortFromNumber(motor.ConnectInfo.PortID, motor.Device);
        var reading = SensorController.Instance.LatestReading(motor.ioType, port, (int)mode, motor.Device);
        // A missing or empty reading counts as 0.
        return Rounding.TowardsZero(reading?.RawValues.FirstOrDefault() ?? 0);
    }

    /// <summary>Where the shaft stands at the angle, on the motor's own counter.</summary>
    private static long FindTarget(long position, int absolutePosition, long angle, RotationDirectionCode direction)
    {
        // The difference between counter and absolute angle stays fixed while the shaft turns, so
        // it converts the wanted angle. With counter 370, absolute angle 20 and wanted angle 90,
        // the turn starts at 360 and the target is 360 + 80 = 440, 70 degrees ahead. The target
        // lies in the counter's current turn, so the way is between -359 and 359.
        var target = position - WithinTurn(position) + WithinTurn(position + angle - absolutePosition);
        var way = target - position;
        // One full turn is enough to correct the direction. From 370 to a target of 700 the way is
        // 330: Positive keeps 700, while Negative and the shortest way take 340. A way of 0 moves
        // nothing, and exactly 180 either way is left alone.
        return direction switch
        {
            RotationDirectionCode.Positive => way < 0 ? target + FULL_ROTATION_DEGREES : target,
            RotationDirectionCode.Negative => way > 0 ? target - FULL_ROTATION_DEGREES : target,
            _ when way > HALF_ROTATION_DEGREES => target - FULL_ROTATION_DEGREES,
            _ when way < -HALF_ROTATION_DEGREES => target + FULL_ROTATION_DEGREES,
            _ => target,
        };
    }

    /// <summary>
    /// The remainder in C# keeps the sign of the angle, so a turn is added and the remainder taken
    /// again: -30 gives 330.
    /// </summary>
    private static long WithinTurn(long angle) => (angle % FULL_ROTATION_DEGREES + FULL_ROTATION_DEGREES) % FULL_ROTATION_DEGREES;
}
