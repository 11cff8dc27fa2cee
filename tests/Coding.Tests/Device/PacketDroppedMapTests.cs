/*
 * Checks that PacketDroppedMap hands out a feedback once and does not keep it alive by itself.
 * Dead entries are swept when the map grows, not when they die, so the second test counts entries
 * carefully around a garbage collection.
 */
using System.Runtime.CompilerServices;
using KivoDeviceSDK;

namespace Coding.Tests.Device;

public class PacketDroppedMapTests
{
    private readonly PacketDroppedMap map = new();

    [Fact]
    public void A_dropped_packet_finds_its_feedback_once()
    {
        var dropped = 0;
        var feedback = new ObservablePacketDropFeedback();
        feedback.Subscribe(() => dropped++);
        map.Add(7, feedback);

        Assert.True(map.TryGetAndRemoveValue(7, out var found));
        found.OnDropped();

        Assert.Equal(1, dropped);
        Assert.False(map.TryGetAndRemoveValue(7, out _));
    }

    /// <summary>
    /// Ids 0 to 15 make 16 entries. Asking for the dead id 1 removes it, so adding 16 brings the
    /// count back to 16 and sweeps nothing: id 2 is dead but still listed. Adding 17 exceeds 16 and
    /// triggers the sweep.
    /// </summary>
    [Fact]
    public void Feedback_that_nobody_holds_is_forgotten_when_the_map_grows()
    {
        var held = new ObservablePacketDropFeedback();
        map.Add(0, held);
        AddLost(from: 1, to: 15);
        GC.Collect();

        Assert.False(map.TryGetAndRemoveValue(1, out _));
        AddLost(from: 16, to: 16);
        Assert.True(map.ContainsKey(2));

        AddLost(from: 17, to: 17);
        Assert.False(map.ContainsKey(2));
        // The held feedback survives the sweep, as the test itself still refers to it.
        Assert.True(map.TryGetAndRemoveValue(0, out var found));
        Assert.Same(held, found);
    }

    /// <summary>
    /// Must not be inlined: otherwise the test's own frame could keep a reference to a new
    /// feedback, and the collection would not free it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void AddLost(int from, int to)
    {
        for (var id = from; id <= to; id++)
            map.Add(id, new ObservablePacketDropFeedback());
    }
}
