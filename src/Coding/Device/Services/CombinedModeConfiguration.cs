namespace KivoDeviceSDK;

/// <summary>One number that a port shall report, and how far it has to change for that.</summary>
internal sealed record CombinedModeConfiguration(uint modeNo, uint dataSetIndex, uint deltaInterval);
