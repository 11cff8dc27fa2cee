namespace Kivo.Sync;

/// <summary>One archive of a batch.</summary>
/// <param name="projectId">The server's id of the project that it replaces; none for a new one.</param>
public sealed record ProjectUploadInfo(string filePath, string appGeneratedId, string buildName, string projectName, string? projectId);
