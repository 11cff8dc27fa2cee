/*
 * Reads a tacho motor's absolute position; the operands go to the base class.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorGetAbsolutePositionValue(IReadOnlyList<IParameter> operands)
    : AbstractTachoMotorValue(operands, SkarvelMotorMode.AbsolutePosition);
