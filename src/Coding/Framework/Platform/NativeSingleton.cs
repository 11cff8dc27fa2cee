namespace Modules.Common.Platform;

/// <summary>The one object of a native plugin's class, which serves the whole app. Any thread may call it.</summary>
internal sealed class NativeSingleton
{
    private readonly int mainThreadId = Environment.CurrentManagedThreadId;
    private readonly NativeClasses nativeClasses;
    private readonly NativeObject instance;

    public NativeSingleton(NativeClasses nativeClasses, string className)
    {
        this.nativeClasses = nativeClasses;
        var activity = nativeClasses[NativeClasses.Player].Get<NativeObject>("currentActivity");
        instance = nativeClasses[className].Call<NativeObject>("getInstance");
        instance.Call("setApplication", activity.Call<NativeObject>("getApplication"));
    }

    public T Call<T>(string method, params object?[] arguments)
    {
        var isAttached = Environment.CurrentManagedThreadId != mainThreadId && nativeClasses.AttachThread();
        try
        {
            return instance.Call<T>(method, arguments);
        }
        finally
        {
            if (isAttached)
                nativeClasses.DetachThread();
        }
    }
}
