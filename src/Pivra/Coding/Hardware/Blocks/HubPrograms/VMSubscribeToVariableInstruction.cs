/*
 * Subscribes to a VM variable; the address is cast to a byte, so it must fit 0 to 255.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMSubscribeToVariableInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SubscribeToVariableCommand { Address = (byte)arguments.Whole(0) });
