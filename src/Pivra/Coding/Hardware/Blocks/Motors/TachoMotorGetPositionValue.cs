/*
 * Reads a tacho motor's position, as distinct from its absolute position.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorGetPositionValue(IReadOnlyList<IParameter> operands)
    : AbstractTachoMotorValue(operands, SkarvelMotorMode.Position);
