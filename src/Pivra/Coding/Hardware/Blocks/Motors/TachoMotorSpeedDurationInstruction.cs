/*
 * Runs a tacho motor at a percentage speed for whole seconds, which the command takes as
 * milliseconds: 2 becomes 2000.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorSpeedDurationInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
[
    new KivoTachoMotorCommon.SetSpeedMilliSecondsCommand { Speed = arguments.Percent(0), MilliSeconds = arguments.MillisecondsOfWholeSeconds(1) },
]);
