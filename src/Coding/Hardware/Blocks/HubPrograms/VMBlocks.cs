using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VMCurrentCanvasValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Canvas, IsInSIUnits: true));

/// <summary>The variable to which the program has subscribed.</summary>
public sealed class VMGetVariableValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Variable, Convert: static hundredths => hundredths / 100));

public sealed class VMInputTriggerValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Status, IsInSIUnits: true));

public sealed class VMSelectCanvasInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SelectCanvasCommand { CanvasId = arguments.Whole(0) });

/// <summary>The hub keeps its variables in hundredths.</summary>
public sealed class VMSetVariableInstruction() : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SetVariableCommand
{
    Address = (byte)arguments.Whole(0),
    Data = Rounding.TowardsZero(arguments.Whole(1) * 100.0),
});

public sealed class VMSubscribeToVariableInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SubscribeToVariableCommand { Address = (byte)arguments.Whole(0) });

public sealed class VMTriggerStripInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.TriggerStripCommand { StripId = (byte)arguments.Whole(0) });
