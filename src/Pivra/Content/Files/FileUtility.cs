namespace Utilities;

public static class FileUtility
{
    public static void SaveToDisk(string text, string path) => SafeFile.Write(path, text);

    /// <summary>Empty for a file that doesn't exist.</summary>
    public static string LoadFromDisk(string path) => File.Exists(path) ? File.ReadAllText(path) : "";
}
