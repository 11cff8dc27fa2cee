using Programming.Persistence;

namespace Kivo.Sync;

/// <summary>An archive as the service hands it out.</summary>
internal sealed record DownloadModel(string? originalFileName, DownloadModel.FileModel? file, string? contentType)
{
    /// <summary>The server names the file, but has no say in where it lies.</summary>
    /// <returns>Its path.</returns>
    public string SaveInto(string folder)
    {
        var name = Path.GetFileName(originalFileName?.Replace('\\', '/'));
        if (name is null or "" or "." or ".." || file?.data is null)
            throw new InvalidDataException("The answer holds no archive with a name.");

        var path = folder + "/" + FolderNames.Storable(name);
        PivraService.SaveProject(file.data, path);
        return path;
    }

    internal sealed record FileModel(byte[]? data, string? type);
}
