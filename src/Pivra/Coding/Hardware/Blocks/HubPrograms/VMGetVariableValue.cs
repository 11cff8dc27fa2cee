using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>The variable to which the program has subscribed.</summary>
public sealed class VMGetVariableValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypePivraVM, (int)KivoPivraVM.Mode.Variable, Convert: static hundredths => hundredths / 100));
