using Pivra.Ble.Commands;

namespace Pivra.Ble.Simulation;

/// <summary>The transport of iOS builds. Elsewhere there is no plugin behind it, and its commands go nowhere.</summary>
internal sealed class IOSEngineToNativeBridge : AbstractEngineToNativeBridge
{
    protected override void SendMessageToNative(string message) => _nativeBleHandleMessageFromEngine(message);

    private static void _nativeBleHandleMessageFromEngine(string message)
    {
    }
}
