using Kivo.Logger;

namespace Modules.Common.Platform;

/// <summary>The device's own helper that reads archives.</summary>
internal sealed class NativeArchiveHelper(NativeClasses nativeClasses)
{
    private const string ListMethod = "listAllFilesInZip";

    private static readonly ILog Logger = LogManager.GetLogger<NativeArchiveHelper>();

    private readonly NativeSingleton helper = new(nativeClasses, "com.pivra.util.ArchiveUtil");

    /// <summary>A JSON object whose "files" are the paths of all entries; null when the call failed.</summary>
    public string? ListAllFilesInZip(string zipFile)
    {
        try
        {
            return helper.Call<string?>(ListMethod, zipFile);
        }
        catch (Exception error)
        {
            Logger.Error("Failed to invoke native Android method with methoName: " + ListMethod, error);
            return null;
        }
    }
}
