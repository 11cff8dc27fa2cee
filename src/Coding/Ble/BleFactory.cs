using Pivra.Ble.Commands;
using Pivra.Ble.Events;
using Pivra.Ble.SelfCheck;

namespace Pivra.Ble;

public static class BleFactory
{
    private static readonly ClassWide<BleBridge> Running = new();

    /// <summary>
    /// Starts the BLE layer. It starts once in an app's life: whoever asks again, a new device manager for one, gets the
    /// bridge that there is.
    /// </summary>
    public static void Initialize(BleSettings settings, Action<InitializationEventArgs>? onInitialized = null)
    {
        if (Running.Value is null)
            Running.Value = Start(settings);

        onInitialized?.Invoke(new InitializationEventArgs(Running.Value));
        Running.Value.RepeatAdapterScanState();
    }

    private static BleBridge Start(BleSettings settings)
    {
        var nativeToEngine = new NativeToEngine();
        var engineToNative = EngineToNativeFactory.Create(nativeToEngine);
        NativeBleMessageReceiverFactory.Create().MessageReceived += new NativeMessageInterpreter(nativeToEngine).HandleMessage;

        var checker = settings.EnableSelfCheck ? new BridgeChecker(nativeToEngine, engineToNative) : null;
        var bridge = checker?.BleBridge ?? new BleBridge(nativeToEngine, engineToNative);

        (checker ?? engineToNative).Initialize(settings.Filter.ToString());
        return bridge;
    }
}
