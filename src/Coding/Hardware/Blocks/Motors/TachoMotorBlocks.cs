/*
 * Controls and reads a tacho motor on the port that the program names. The instructions give their
 * base class a single candidate command, so a motor whose type doesn't support it gets none. Some
 * take the command from MotorCommands, while others build it here because they read their
 * arguments differently. The values pass a motor mode to their base class, and the power limit
 * goes straight to the controller.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class TachoMotorAccelerationTimeInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.AccelerationTime(arguments)]);

internal sealed class TachoMotorDecelerationTimeInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.DecelerationTime(arguments)]);

internal sealed class TachoMotorGetAbsolutePositionValue(IReadOnlyList<IParameter> operands)
    : AbstractTachoMotorValue(operands, SkarvelMotorMode.AbsolutePosition);

internal sealed class TachoMotorGetPositionValue(IReadOnlyList<IParameter> operands)
    : AbstractTachoMotorValue(operands, SkarvelMotorMode.Position);

internal sealed class TachoMotorGetSpeedValue(IReadOnlyList<IParameter> operands) : AbstractTachoMotorValue(operands, SkarvelMotorMode.Speed);

internal sealed class TachoMotorHoldInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.Hold(arguments)]);

/// <summary>Limits the power of all later runs on the port. Nothing is sent yet.</summary>
internal sealed class TachoMotorMaxPowerInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        // The raw parameters are used here, so index 0 is the combined hub and port number and
        // index 1 the limit. Only the port is taken from the lookup, and nothing checks that a
        // motor is there.
        var port = KivoDeviceServiceLocator.GetService(parameters[0].IntValue(scope)).Port;
        MotorWithTachoController.Instance.SetMaxPowerForPort(port, parameters[1].IntValue(scope));
    }
}

internal sealed class TachoMotorPresetPositionInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.PresetPosition(arguments)]);

/// <summary>
/// Degrees are read as a whole number and sent with their sign, so -90 at speed 50 goes out as
/// exactly that. MotorCommands.SpeedDegrees would send speed -50 and 90 degrees.
/// </summary>
internal sealed class TachoMotorSpeedDegreesInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = arguments.Percent(0), Degrees = arguments.Whole(1) },
]);

/// <summary>
/// The duration is taken in whole seconds, whereas MotorCommands.SpeedDuration reads it through
/// Milliseconds.
/// </summary>
internal sealed class TachoMotorSpeedDurationInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedMilliSecondsCommand { Speed = arguments.Percent(0), MilliSeconds = arguments.MillisecondsOfWholeSeconds(1) },
]);

internal sealed class TachoMotorSpeedInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.Speed(arguments)]);

internal sealed class TachoMotorSpeedPositionInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedPositionCommand { Speed = arguments.Percent(0), Position = arguments.Whole(1) },
]);
