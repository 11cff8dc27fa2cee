namespace Bluetooth.BlueZ;

/// <summary>Lets no more than so many packets leave within any such window of time.</summary>
internal sealed class Pacer(int packets, double seconds)
{
    private readonly Queue<double> sentAt = new();

    public bool TryPass(double now)
    {
        while (sentAt.TryPeek(out var oldest) && now - oldest >= seconds)
            sentAt.Dequeue();
        if (sentAt.Count >= packets)
            return false;

        sentAt.Enqueue(now);
        return true;
    }
}
