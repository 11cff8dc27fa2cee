namespace KivoDeviceSDK;

/// <summary>One of the numbers that make a reading of a mode.</summary>
public readonly record struct ModeDataSet(byte mode, byte dataSet);
