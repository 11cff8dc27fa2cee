/*
 * Reads a tacho motor's speed; the operands go to the base class.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class TachoMotorGetSpeedValue(IReadOnlyList<IParameter> operands) : AbstractTachoMotorValue(operands, SkarvelMotorMode.Speed);
