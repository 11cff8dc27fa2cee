/*
 * Passes each finished command line to the plugin object's handleMessageFromEngine and ignores
 * what that returns, since answers come as events.
 */
using Modules.Common.Platform;

namespace Pivra.Ble.Commands;

/// <summary>Hands commands to the Android plugin.</summary>
internal sealed class AndroidEngineToNativeBridge(NativeClasses nativeClasses) : AbstractEngineToNativeBridge
{
    private readonly NativeSingleton plugin = new(nativeClasses, "com.pivra.ble.BlePlugin");

    protected override void SendMessageToNative(string message) => plugin.Call<object?>("handleMessageFromEngine", message);
}
