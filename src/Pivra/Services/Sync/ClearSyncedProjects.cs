namespace Pivra.Services.Sync;

/// <summary>For developers: the button beside it deletes all of the user's projects in the cloud.</summary>
[Needs(typeof(Button))]
public sealed class ClearSyncedProjects : Component
{
    protected override void OnCreated() => GetComponent<Button>()!.Clicked += () =>
    {
        SynchronisationController.Instance.PivraProjectsAppStateSynchroniser.Reset();
        SynchronisationController.Instance.PivraProjectSynchroniser.DeleteAllRemoteProjects();
    };
}
