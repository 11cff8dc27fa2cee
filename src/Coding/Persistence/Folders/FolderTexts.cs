namespace Programming;

/// <summary>How to read a text from any folder, so that a file which can't be read now is never taken for a missing one.</summary>
public static class FolderTexts
{
    /// <summary>None when the file is missing, which the log mentions if it is required.</summary>
    /// <exception cref="IOException">It is there, but can't be read now. Nobody knows what it holds, so write nothing over it.</exception>
    public static string? ReadText(this IReadableFolder folder, string fileName, bool isRequired)
    {
        if (!isRequired && !folder.FileExists(fileName))
            return null;

        return folder.LoadText(fileName, isRequired) ?? (folder.FileExists(fileName) ? throw new IOException($"'{fileName}' in {folder} can't be read now.") : null);
    }

    /// <summary>Whether the file is known to hold exactly that text.</summary>
    public static bool HoldsText(this IReadableFolder folder, string fileName, string text) =>
        folder.FileExists(fileName) && folder.LoadText(fileName, isRequired: true) == text;
}
