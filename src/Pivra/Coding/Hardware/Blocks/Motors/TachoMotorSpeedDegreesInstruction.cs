/*
 * Turns a tacho motor by whole degrees (argument 1) at a percentage speed (argument 0).
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorSpeedDegreesInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = arguments.Percent(0), Degrees = arguments.Whole(1) },
]);
