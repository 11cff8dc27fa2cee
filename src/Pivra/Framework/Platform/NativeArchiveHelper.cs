/*
 * Lists the paths inside a zip file by calling a native singleton through the engine's bridge. The
 * constructor fetches that singleton and hands it the current activity's application, so failures
 * there reach the caller. Each listing then goes through InvokeMethod, which attaches the calling
 * thread where needed and turns an exception into a log entry and a default result.
 */
using Engine.Platform;
using Kivo.Logger;

namespace Modules.Common.Platform;

/// <summary>The device's own helper that reads archives.</summary>
internal sealed class NativeArchiveHelper
{
    private const string ClassName = "com.pivra.util.ArchiveUtil";

    private static readonly ILog Logger = LogManager.GetLogger<NativeArchiveHelper>();

    /// <summary>
    /// Taken from the thread that constructs the helper; calls on that thread never attach, so it
    /// must already be able to make native calls.
    /// </summary>
    private readonly int mainThreadId = Environment.CurrentManagedThreadId;
    private readonly NativeClasses nativeClasses;
    private readonly NativeObject utilWrapperObj;

    public NativeArchiveHelper(NativeClasses nativeClasses)
    {
        this.nativeClasses = nativeClasses;
        var activity = nativeClasses[NativeClasses.Player].Get<NativeObject>("currentActivity");
        utilWrapperObj = nativeClasses[ClassName].Call<NativeObject>("getInstance");
        utilWrapperObj.Call("setApplication", activity.Call<NativeObject>("getApplication"));
    }

    /// <summary>A JSON object whose "files" are the paths of all entries; null when the call failed.</summary>
    public string? ListAllFilesInZip(string zipFile) => InvokeMethod<string>("listAllFilesInZip", zipFile);

    private T? InvokeMethod<T>(string methodName, params object?[] args)
    {
        // The finally block detaches only if AttachThread returned true here, so each attachment
        // made by this call is undone even when the call throws.
        var isAttached = Environment.CurrentManagedThreadId != mainThreadId && nativeClasses.AttachThread();
        try
        {
            return utilWrapperObj.Call<T>(methodName, args);
        }
        catch (Exception error)
        {
            Logger.Error("Failed to invoke native Android method with methoName: " + methodName, error);
            return default;
        }
        finally
        {
            if (isAttached)
                nativeClasses.DetachThread();
        }
    }
}
