namespace Programming;

/// <summary>A folder that can be listed. What is listed can be handed to its other operations.</summary>
public interface IInspectableFolder
{
    /// <summary>None when the folder at this path doesn't exist.</summary>
    string[]? GetSubdirectories(string pathWithinProjectFolder);

    /// <inheritdoc cref="GetSubdirectories"/>
    string[]? GetFilesInDirectory(string pathWithinProjectFolder);
}
