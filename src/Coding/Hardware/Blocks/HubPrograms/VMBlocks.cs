/*
 * Reads the state of the hub's Pivra VM and sends it commands. The values name a mode of the VM's
 * sensor, while the instructions only build a command and leave finding the hub and completing to
 * their base class. Variables are scaled by 100 in both directions: setting 5 sends 500, and a
 * reading of 500 comes back as 5.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class VMCurrentCanvasValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Canvas, IsInSIUnits: true));

/// <summary>The variable to which the program has subscribed.</summary>
internal sealed class VMGetVariableValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Variable, Convert: static hundredths => hundredths / 100));

internal sealed class VMInputTriggerValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Status, IsInSIUnits: true));

internal sealed class VMSelectCanvasInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SelectCanvasCommand { CanvasId = arguments.Whole(0) });

/// <summary>The hub keeps its variables in hundredths.</summary>
internal sealed class VMSetVariableInstruction() : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SetVariableCommand
{
    Address = (byte)arguments.Whole(0),
    Data = Rounding.TowardsZero(arguments.Whole(1) * 100.0),
});

/// <summary>
/// The reading block takes no address, so this one must run first to choose the variable. The
/// address has to fit a byte, 0 to 255.
/// </summary>
internal sealed class VMSubscribeToVariableInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.SubscribeToVariableCommand { Address = (byte)arguments.Whole(0) });

internal sealed class VMTriggerStripInstruction()
    : AbstractInterruptibleVMInterpreter(static arguments => new KivoPivraVM.TriggerStripCommand { StripId = (byte)arguments.Whole(0) });
