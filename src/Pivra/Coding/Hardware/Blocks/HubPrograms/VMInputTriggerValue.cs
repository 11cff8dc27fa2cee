/*
 * Yields the latest status-mode reading of the hub's VM, in SI units.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMInputTriggerValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Status, IsInSIUnits: true));
