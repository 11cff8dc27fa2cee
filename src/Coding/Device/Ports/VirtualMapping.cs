namespace KivoDeviceSDK;

/// <summary>The number that a hub gave to a pair of ports when it joined them.</summary>
internal sealed record VirtualMapping(IKivoDevice Device, int ActualVirtualPort, int[] PortPair);
