using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Devices;

/// <summary>One thing that a device can report, and possibly be told.</summary>
/// <param name="Values">How to read each of its values.</param>
internal sealed record IoMode(string Name, string Unit, ValueFormat Format, params Func<IoDevice, int>[] Values)
{
    public delegate void Writer(IoDevice device, ref MessageReader data);

    public Writer? Write { get; init; }
}
