using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;
using StandIns.Hubs.Motors;

namespace StandIns.Hubs.Ports;

/// <summary>The occupied ports of a connected hub, with the pairs of motors that the app has had joined.</summary>
internal sealed class PortBoard(HubState hub, PortLayout layout, MessageWriter writer)
{
    private readonly SortedList<int, HubPort> ports = [];

    /// <returns>The port with that number. To ask for one on which nothing hangs is an error of the app.</returns>
    public HubPort this[int number] => ports.GetValueOrDefault(number) ?? throw new BadMessageException();

    public void Attach(IoDevice device) => Add(new HubPort(layout.NumberOf(device.Socket), device, writer));

    public void Detach(Socket socket)
    {
        var port = this[layout.NumberOf(socket)];
        if (FindPairOf(port) is { } pair)
            Remove(pair);
        Remove(port);
    }

    /// <summary>Makes a pair, unless one of the two is already in one.</summary>
    public void Join(HubPort first, HubPort second)
    {
        if (FindPairOf(first) != null || FindPairOf(second) != null)
            return;
        if (first == second || first.Device.Motors == null || first.Device.Kind != second.Device.Kind)
            throw new BadMessageException();

        var number = layout.PairNumbers.Cast<int?>().FirstOrDefault(free => !ports.ContainsKey(free!.Value)) ?? throw new BadMessageException();
        var motors = new MotorGroup(hub.Motors[first.Device.Socket], hub.Motors[second.Device.Socket]);
        Add(new HubPort(number, first.Device with { Motors = motors }, writer) { Joined = (first, second) });
    }

    public void Split(HubPort pair)
    {
        if (pair.Joined == null)
            throw new BadMessageException();
        Remove(pair);
    }

    public void Advance()
    {
        for (var i = 0; i < ports.Count; i++)
            ports.GetValueAtIndex(i).Advance();
    }

    private HubPort? FindPairOf(HubPort port) => ports.Values.FirstOrDefault(other => other.Joins(port));

    private void Add(HubPort port)
    {
        ports.Add(port.Number, port);
        port.Announce();
    }

    private void Remove(HubPort port)
    {
        ports.Remove(port.Number);
        port.TakeLeave();
    }
}
