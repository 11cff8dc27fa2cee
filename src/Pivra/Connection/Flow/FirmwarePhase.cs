namespace Halix;

/// <summary>How far an update has come for the child. It outlasts the device layer's, which leaves the hub as it is.</summary>
internal enum FirmwarePhase
{
    None,
    Flashing,

    /// <summary>It seems to have failed, but may still show a sign of life.</summary>
    Failing,

    /// <summary>The child has been told, and the hub is being let go.</summary>
    Failed,

    /// <summary>The image is in the hub, which restarts.</summary>
    Flashed,
}
