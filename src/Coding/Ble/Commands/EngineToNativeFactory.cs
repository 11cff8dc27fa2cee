using Kivo.Logger;
using Pivra.Ble.Events;

namespace Pivra.Ble.Commands;

internal static class EngineToNativeFactory
{
    /// <summary>Makes the command side, which keeps the plugin's log level in step with the app's.</summary>
    /// <param name="nativeToEngine">Where the plugin's answers go. This platform's plugin knows that by itself.</param>
    public static IEngineToNative Create(NativeToEngine nativeToEngine)
    {
        var engineToNative = new EngineToNative(new AndroidEngineToNativeBridge(App.World.Platform.NativeClasses));
        LogManager.OnLogLevelChanged += level => engineToNative.SetLogLevel((int)level);
        return engineToNative;
    }
}
