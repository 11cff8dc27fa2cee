using System.Diagnostics.CodeAnalysis;

namespace KivoDeviceSDK;

/// <summary>
/// Who wants to hear of which packet, by packet id. It doesn't keep them alive: most packets arrive, nobody says so,
/// and their senders simply let go of the feedback.
/// </summary>
internal sealed class PacketDroppedMap
{
    private const int TRIVIALITY_THRESHOLD = 16;

    private readonly Dictionary<int, WeakReference<IPacketDropFeedback>> table = [];
    private int nextPruningSize = TRIVIALITY_THRESHOLD;

    public void Add(int key, IPacketDropFeedback value)
    {
        if (table.Count >= nextPruningSize)
        {
            Prune();
            nextPruningSize = Math.Max(2 * table.Count, TRIVIALITY_THRESHOLD);
        }

        table.Add(key, new WeakReference<IPacketDropFeedback>(value));
    }

    /// <summary>Forgets the packets whose senders have let go.</summary>
    public void Prune()
    {
        foreach (var (key, feedback) in table)
        {
            if (!feedback.TryGetTarget(out _))
                table.Remove(key);
        }
    }

    public bool ContainsKey(int key) => table.ContainsKey(key);

    public bool TryGetAndRemoveValue(int key, [NotNullWhen(true)] out IPacketDropFeedback? value)
    {
        value = null;
        return table.Remove(key, out var feedback) && feedback.TryGetTarget(out value);
    }
}
