namespace StandIns.Hubs.Ports;

/// <summary>What a port tells of its commands; several at once are added up.</summary>
[Flags]
internal enum Feedback
{
    /// <summary>One runs, and another one may be sent.</summary>
    BusyEmpty = 0x01,
    Completed = 0x02,
    Discarded = 0x04,
    Idle = 0x08,

    /// <summary>One runs and one waits.</summary>
    BusyFull = 0x10,
}
