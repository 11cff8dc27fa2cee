using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Ports;

/// <summary>One value that the app wants to hear of when it has changed far enough.</summary>
internal sealed class WatchedValue(IoDevice device, IoMode mode, int index, uint delta)
{
    private int told;

    private int Current => mode.Values[index](device);

    public bool HasChanged => Math.Abs((long)Current - told) >= Math.Max(1, delta);

    public void Tell(MessageWriter writer)
    {
        told = Current;
        _ = mode.Format switch
        {
            ValueFormat.Bits8 => writer.Byte(Math.Clamp(told, sbyte.MinValue, sbyte.MaxValue)),
            ValueFormat.Bits16 => writer.UInt16(Math.Clamp(told, short.MinValue, short.MaxValue)),
            _ => writer.UInt32((uint)told),
        };
    }
}
