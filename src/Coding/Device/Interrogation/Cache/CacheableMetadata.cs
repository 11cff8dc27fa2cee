using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>A file that answers what it can, and is written again when anything new was learned.</summary>
internal abstract class CacheableMetadata(string filePath)
{
    private static readonly ILog Logger = LogManager.GetLogger<CacheableMetadata>();

    private bool contentChanged;

    public void Initialize() => PopulateFromFileData(ReadCacheFile());

    /// <summary>Call it when nothing more is to be learned. A file that can't be written is made up for next time.</summary>
    public void CompletedPopulating()
    {
        if (contentChanged)
            WriteCacheFile();
    }

    protected void MarkAsChanged() => contentChanged = true;

    /// <param name="data">None when there is no file, or none that can be read.</param>
    protected abstract void PopulateFromFileData(string? data);

    protected abstract string ToFileData();

    private string? ReadCacheFile()
    {
        try
        {
            return File.ReadAllText(filePath);
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (IOException error)
        {
            Logger.Error($"Reading cache file {filePath} failed: {error.Message}");
            return null;
        }
        catch (Exception error)
        {
            Logger.Error($"Reading cache file {filePath} failed in an obscure way: {error.Message}");
            return null;
        }
    }

    private void WriteCacheFile()
    {
        Logger.Debug($"Writing cache file {filePath}");
        try
        {
            SafeFile.Write(filePath, ToFileData());
        }
        catch (Exception error)
        {
            Logger.Error($"Writing cache file {filePath} failed: {error.Message}");
        }
    }
}
