using Modules.Common.Singletons;

namespace Pivra.Services.Sync;

/// <summary>Keeps what is on the device in step with the user's account.</summary>
public sealed class SynchronisationController : SceneSingleton<SynchronisationController>
{
    public PivraProgressSynchroniser? PivraProgressSynchroniser { get; set; }

    public PivraProjectsAppStateSynchroniser? PivraProjectsAppStateSynchroniser { get; set; }
}
