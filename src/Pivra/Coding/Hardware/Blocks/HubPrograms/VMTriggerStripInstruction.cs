/*
 * Triggers a strip on the hub's VM; its id must fit a byte.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMTriggerStripInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.TriggerStripCommand { StripId = (byte)arguments.Whole(0) });
