namespace Programming.AtomicBlocks;

/// <summary>
/// Notices that the count of impacts has risen since it last looked. It must look in every frame: what happened before a
/// longer pause doesn't count.
/// </summary>
internal sealed class ImpactDetector
{
    private const double deltaTime = 0.05;

    private float previousValue;
    private double timestamp;

    public bool Look(float count)
    {
        var now = TimerHelper.Now();
        var isHit = count > previousValue && now - timestamp <= deltaTime;
        previousValue = count;
        timestamp = now;
        return isHit;
    }
}
