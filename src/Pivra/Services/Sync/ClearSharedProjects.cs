namespace Pivra.Services.Sync;

/// <summary>For developers: the button beside it lets this device forget which of the friends' projects were taken or refused.</summary>
[Needs(typeof(Button))]
public sealed class ClearSharedProjects : Component
{
    protected override void OnCreated() =>
        GetComponent<Button>()!.Clicked += () => SynchronisationController.Instance.PivraSharingIgnoreListSynchroniser.Reset();
}
