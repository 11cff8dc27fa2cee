using Engine.Objects;
using StandIns.Ble;
using StandIns.Hubs;

namespace StandIns.Tests.Hubs;

/// <summary>The app's end of a connection with a hub, in hexadecimal.</summary>
internal sealed class HubLink : ILink
{
    private const string Service = "00001623-1212-efde-1623-785feabcd123";
    private const string Characteristic = "00001624-1212-efde-1623-785feabcd123";

    private readonly IPeripheral hub;
    private readonly List<string> heard = [];

    public HubLink(SimulatedHub hub)
    {
        this.hub = hub;
        this.hub.Connected(this);
    }

    public int LargestWrite => 20;

    /// <summary>What the hub has said since this was last asked.</summary>
    public string[] Heard
    {
        get
        {
            var messages = heard.ToArray();
            heard.Clear();
            return messages;
        }
    }

    public string[] Ask(string message)
    {
        _ = Heard;
        hub.Receive(Service, Characteristic, Convert.FromHexString(message.Replace(" ", "")));
        return Heard;
    }

    public string[] Wait(double seconds)
    {
        for (var frames = Math.Round(seconds * World.FramesPerSecond); frames > 0; frames--)
            hub.Advance(1.0 / World.FramesPerSecond);
        return Heard;
    }

    void ILink.Notify(string service, string characteristic, ReadOnlySpan<byte> data) =>
        heard.Add(string.Join(' ', data.ToArray().Select(value => value.ToString("X2"))));

    void ILink.Close() => hub.Disconnected();
}
