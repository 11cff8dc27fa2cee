using KivoDeviceSDK;
using static Halix.ConnectionTask;

namespace Halix;

/// <summary>All that decides what is due for an activity's hub, as it stands at one moment.</summary>
public sealed record ConnectionSituation
{
    /// <summary>The activity has come as far as its connection. Until then, and once it is left, nothing is due.</summary>
    public bool IsInCharge { get; init; }

    public bool IsUpdating { get; init; }

    /// <summary>The instructions are down, or the app is minimised.</summary>
    public bool IsOutOfSight { get; init; }

    /// <summary>The child is choosing a hub from the list.</summary>
    public bool IsListOpen { get; init; }

    /// <summary>The child has chosen to play without one.</summary>
    public bool DoesWithoutHub { get; init; }

    /// <summary>Of the hub that is connecting or connected.</summary>
    public string? HubId { get; init; }

    public bool IsReadOut { get; init; }

    public bool NeedsFirmware { get; init; }

    public IOType? MissingPlug { get; init; }

    public bool IsCalibrated { get; init; }

    public DueTask Due => this switch
    {
        { IsInCharge: false } => default,
        { IsUpdating: true } => new(Update),
        { IsOutOfSight: true } => default,
        { HubId: null } => IsListOpen || DoesWithoutHub ? default : new(Scan),
        { IsReadOut: false } => new(Wait, HubId),
        { IsListOpen: true } => default,
        { NeedsFirmware: true } => new(OfferFirmware, HubId),
        { MissingPlug: { } plug } => new(AskForPlug, HubId, plug),
        { IsCalibrated: false } => new(Calibrate, HubId),
        _ => default,
    };
}
