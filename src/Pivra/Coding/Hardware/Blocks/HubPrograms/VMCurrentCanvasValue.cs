/*
 * Yields the latest canvas reading of the hub's VM, in SI units.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMCurrentCanvasValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Canvas, IsInSIUnits: true));
