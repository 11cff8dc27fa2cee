namespace Programming.AtomicBlocks;

/// <summary>Whether the hub was knocked just now.</summary>
public sealed class DrivebaseTiltGetImpactBoolValue() : LatestReadingValue(SensorNumber.HubImpacts)
{
    private readonly ImpactDetector detector = new();

    public override object GetValue(IValueReadAccess scope) => Read() is { } count && detector.Look(count);
}
