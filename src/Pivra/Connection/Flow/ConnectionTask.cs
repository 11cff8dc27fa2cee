namespace Halix;

/// <summary>What a hub may need before the child can play with it, in the order in which it needs it.</summary>
public enum ConnectionTask
{
    Nothing,

    /// <summary>New firmware is on its way into the hub, which then restarts.</summary>
    Update,
    Scan,

    /// <summary>A hub is being connected or read out.</summary>
    Wait,
    OfferFirmware,
    AskForPlug,
    Calibrate,
}
