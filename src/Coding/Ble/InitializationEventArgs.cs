namespace Pivra.Ble;

public sealed record InitializationEventArgs(IBleBridge BleBridge);
