namespace KivoDeviceSDK;

/// <summary>The one mode that a port reports, and when.</summary>
public sealed class KivoInputFormat(
    int portID,
    IOType type,
    int mode,
    int deltaInterval,
    KivoInputFormat.InputFormatUnit unit,
    bool notificationsEnabled)
{
    /// <summary>Which of a reading's numbers a reader wants. Hubs don't hear of it.</summary>
    public enum InputFormatUnit
    {
        JovInputFormatUnitRaw = 0,
        JovInputFormatUnitPercentage = 1,
        JovInputFormatUnitSI = 2,
        JovInputFormatUnitUnknown = 3,
    }

    /// <summary>Free text for the log.</summary>
    public string? Revision { get; set; }

    public int PortID { get; } = portID;

    public IOType Type { get; } = type;

    public int TypeNumber => (int)Type;

    public int Mode { get; } = mode;

    /// <summary>How far a reading has to change before the hub reports it again.</summary>
    public int DeltaInterval { get; } = deltaInterval;

    public InputFormatUnit Unit { get; } = unit;

    /// <summary>Whether the hub reports without being asked.</summary>
    public bool NotificationsEnabled { get; } = notificationsEnabled;

    public override string ToString() =>
        $"[KivoInputFormat: Revision={Revision}, PortID={PortID}, TypeNumber={TypeNumber}, Type={Type}, Mode={Mode}, "
        + $"DeltaInterval={DeltaInterval}, Unit={Unit}, NotificationsEnabled={NotificationsEnabled}]";
}
