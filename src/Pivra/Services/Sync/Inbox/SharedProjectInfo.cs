using Kivo.Social;
using Kivo.Sync;

namespace Pivra.Services.Sync;

/// <summary>A friend, and those of their projects that wait for the user.</summary>
public sealed record SharedProjectInfo(FriendModel FriendModel, List<ProjectModel> ProjectModels);
