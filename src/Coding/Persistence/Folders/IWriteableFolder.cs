/*
 * Writes into a folder by relative names; the strategy tells callers whether they may.
 */
namespace Programming;

public interface IWriteableFolder
{
    /// <summary>Ask it before you write.</summary>
    SaveStrategy SaveStrategy { get; }

    void SaveText(string fileName, string data);

    void SaveBinaryData(string fileName, byte[] data);

    void EnsureFolderExists(string pathWithinFolder);
}
