namespace Kivo.Logger;

/// <summary>
/// Keeps a program that fails in a loop from filling the disk: it can say so thousands of times a frame, for hours. One logger
/// may say much at once, and then only a little more each second.
/// </summary>
internal sealed class FloodGate
{
    private const double MostAtOnce = 1000;

    private readonly Lock counting = new();
    private double room = MostAtOnce;
    private DateTime last;

    /// <param name="isLast">Whether the next one would have to wait.</param>
    public bool TryPass(DateTime now, out bool isLast)
    {
        lock (counting)
        {
            // A clock that has been set back, or belongs to another app, tells nothing.
            room = now < last ? MostAtOnce : Math.Min(MostAtOnce, room + (now - last).TotalSeconds);
            last = now;
            var passes = room >= 1;
            if (passes)
                room--;
            isLast = room < 1;
            return passes;
        }
    }
}
