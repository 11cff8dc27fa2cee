/*
 * Runs a tacho motor to a whole-number position (argument 1) at a percentage speed (argument 0).
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorSpeedPositionInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedPositionCommand { Speed = arguments.Percent(0), Position = arguments.Whole(1) },
]);
