namespace Programming;

/// <summary>
/// A folder whose files are named by their path in it, with "/" between the parts. Names may come from strangers: those
/// that would lead out of the folder are refused.
/// </summary>
public interface IReadableFolder
{
    bool FileExists(string filePath);

    bool DirectoryExists(string filePath);

    /// <summary>
    /// For folders to implement; callers read with <see cref="FolderTexts.ReadText"/>. None when the file is missing or can't be
    /// read now. Only a missing one that isn't required goes unmentioned in the log.
    /// </summary>
    string? LoadText(string fileName, bool isRequired);

    /// <exception cref="IOException">It can't be read.</exception>
    byte[]? LoadBinaryData(string fileName, bool isRequired);

    /// <summary>A request that is still to be sent.</summary>
    WebRequest AsyncLoadBinaryData(string fileName);
}
