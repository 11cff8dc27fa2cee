/*
 * Selects a canvas on the hub's VM; the whole-number argument is its id.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMSelectCanvasInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SelectCanvasCommand { CanvasId = arguments.Whole(0) });
