/*
 * Builds commands that write bytes straight to one mode of the sensor, carried as a hex string.
 */
using KivoDeviceSDK;
using Modules.Common.Util;

namespace Programming.AtomicBlocks;

/// <summary>What blocks can tell a colour and distance sensor.</summary>
internal static class VisionCommands
{
    /// <summary>
    /// The colour is the third of four bytes; the others are 0.
    /// </summary>
    public static KivoServiceCommand Shine(byte color) => Write(JovVisionSensorMode.Spec1, 0, 0, color, 0);

    public static KivoServiceCommand Write(JovVisionSensorMode mode, params ReadOnlySpan<byte> data) =>
        new KivoService.WriteDataDirectForModeCommand { Mode = (int)mode, HexDataString = HexStringUtil.ByteArrayToString(data) };
}
