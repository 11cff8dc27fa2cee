namespace StandIns.Hubs;

internal enum HubMode
{
    Off,
    Running,

    /// <summary>Waiting for new firmware.</summary>
    BootLoader,
}
