using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>The hub keeps its variables in hundredths.</summary>
public sealed class VMSetVariableInstruction() : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SetVariableCommand
{
    Address = (byte)arguments.Whole(0),
    Data = Rounding.TowardsZero(arguments.Whole(1) * 100.0),
});
