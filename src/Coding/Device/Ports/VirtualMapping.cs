namespace KivoDeviceSDK;

/// <summary>The number that a hub gave to a pair of ports when it joined them.</summary>
public sealed record VirtualMapping(IKivoDevice Device, int ActualVirtualPort, int[] PortPair);
