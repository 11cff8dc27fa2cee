using Kivo.Core.Promises;
using Newtonsoft.Json.Linq;

namespace Kivo.Sync;

/// <summary>Keeps small named documents of the user's.</summary>
public interface IAppStateService
{
    Promise<bool> UpdateState(string stateName, JObject json);

    /// <summary>Resolves with null when there is no such state yet. A download that fails is rejected.</summary>
    Promise<AppStateModel?> DownloadState(string stateName);
}
