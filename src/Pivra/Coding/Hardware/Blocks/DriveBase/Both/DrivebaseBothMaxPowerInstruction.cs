/*
 * Binds the shared maximum-power instruction to the pair on virtual port 1.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothMaxPowerInstruction() : MaxPowerInstruction(DevicePort.Virtual1);
