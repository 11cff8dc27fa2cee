/*
 * Carries the outcomes of KivoIntegrationHandler's calls to their callbacks, each as a payload
 * with a flag. Check Successful first: a failed call brings null or, for a downloaded project's
 * path, an empty string.
 */
using Kivo.Social;
using Kivo.Sync;

namespace Pivra;

/// <param name="AppStateJson">Empty when there is no state yet.</param>
public sealed record AppStateDownloadResponse(string? AppStateJson, bool Successful);

public sealed record AvatarDownloadResponse(Texture? Avatar, bool Successful);

public sealed record FriendModelListResponse(List<FriendModel>? FriendModels, bool Successful);

public sealed record ProjectModelListResponse(List<ProjectModel>? ProjectModels, bool Successful);

public sealed record ProjectDownloadResponse(string ProjectPath, bool Successful);

public sealed record ProjectUploadResponse(ProjectModel? ProjectModel, bool Successful);
