using Engine.Platform;

namespace Pivra.Ble.Commands;

/// <summary>Hands commands to the Android plugin.</summary>
public sealed class AndroidEngineToNativeBridge : AbstractEngineToNativeBridge
{
    private const string javaClassName = "com.pivra.ble.BlePlugin";
    private const string javaMethodName = "handleMessageFromEngine";

    private readonly int mainThreadId = Environment.CurrentManagedThreadId;
    private readonly NativeClasses nativeClasses;
    private readonly NativeObject nativeWrapper;

    public AndroidEngineToNativeBridge(NativeClasses nativeClasses)
    {
        this.nativeClasses = nativeClasses;
        nativeWrapper = GetPlugin();
        GetPlugin().Call("setApplication", GetApplication());
    }

    protected override void SendMessageToNative(string message)
    {
        var isAttached = Environment.CurrentManagedThreadId != mainThreadId && nativeClasses.AttachThread();
        try
        {
            nativeWrapper.Call(javaMethodName, message);
        }
        finally
        {
            if (isAttached)
                nativeClasses.DetachThread();
        }
    }

    private NativeObject GetPlugin() => nativeClasses[javaClassName].Call<NativeObject>("getInstance");

    private NativeObject GetApplication() =>
        nativeClasses[NativeClasses.Player].Get<NativeObject>("currentActivity").Call<NativeObject>("getApplication");
}
