using Engine.Platform;

namespace StandIns.Services.Native;

internal static class PluginThread
{
    /// <summary>Calls the app back from another thread than its own, as the real plugin does, and waits until it has.</summary>
    public static void Call(object callback, string method, object argument)
    {
        var thread = new Thread(() => new NativeObject(callback).Call(method, argument));
        thread.Start();
        thread.Join();
    }
}
