using Kivo.Core.Promises;
using Newtonsoft.Json.Linq;

namespace Kivo.Sync;

/// <summary>Keeps small named documents of the user's.</summary>
public interface IAppStateService
{
    Promise<bool> UpdateState(string stateName, JObject json);

    /// <summary>Resolves with null when there is no such state yet. A download that fails is rejected.</summary>
    Promise<AppStateModel?> DownloadState(string stateName);

    /// <summary>Resolves with null when it fails.</summary>
    /// <param name="friendId">Without it, those of all friends.</param>
    Promise<List<AppStateModel>?> DownloadFriendsState(string stateName, string? friendId);
}
