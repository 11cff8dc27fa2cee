/*
 * Formats each event as a line and hands it to the given send action. The public and internal
 * methods choose the name and the order of fields, the Encode overloads make values fit for a
 * line, and the private Send joins them. A connection without an error gives
 * "DeviceConnectionStateChanged|id|Connected|%".
 */
using System.Globalization;
using System.Text;

namespace Bluetooth;

/// <summary>
/// Writes what the plugin reports: one line for each event, its name and its fields parted by bars. Free texts and
/// bytes are Base64, and "%" stands for none.
/// </summary>
public sealed class EventLines(Action<string> send)
{
    /// <summary>
    /// Not a Base64 character, so it can't be mistaken for an encoded text.
    /// </summary>
    private const string None = "%";

    /// <summary>What is less grave isn't logged.</summary>
    internal LogLevel LogLevel { get; set; } = LogLevel.Warn;

    /// <summary>
    /// The enum's member name is what the app receives, so renaming a member changes the protocol.
    /// </summary>
    internal void ScanStateChanged(AdapterState state) => Send("ScanStateChanged", state.ToString());

    public void DeviceStateChanged(string id, bool isVisible, Advertisement heard) => Send(
        "DeviceStateChanged", id, isVisible ? "Visible" : "Invisible", Encode(heard.Name), heard.Service, Encode(heard.Rssi),
        heard.ManufacturerData is [] ? None : Convert.ToBase64String(heard.ManufacturerData));

    public void DeviceDisappeared(string id) => Send("DeviceDisappeared", id);

    public void DeviceConnectionStateChanged(string id, ConnectionState state, string? error = null) =>
        Send("DeviceConnectionStateChanged", id, state.ToString(), Encode(error));

    public void ReceivedPacket(string id, string service, string characteristic, ReadOnlySpan<byte> data) =>
        Send("ReceivedPacket", id, service, characteristic, Convert.ToBase64String(data));

    public void PacketTransmitted(string id, Packet packet, int sequenceNumber) =>
        Send("PacketTransmitted", id, packet.Service, packet.Characteristic, Encode(sequenceNumber));

    public void PacketDropped(string id, Packet packet)
    {
        // A packet sent without an id can't be named to the app, so its loss isn't told.
        if (packet.Id != Packet.NoId)
            Send("PacketDropped", id, packet.Service, packet.Characteristic, Encode(packet.Id));
    }

    public void WriteMtuSize(string id, string service, string characteristic, int size) =>
        Send("WriteMTUSize", id, service, characteristic, Encode(size));

    public void MtuSizeChanged(string id, int size) => Send("MtuSizeChanged", id, Encode(size));

    internal void Log(LogLevel level, string text)
    {
        // At the default level a failed call that is logged as Debug produces no line.
        if (level >= LogLevel)
            Send("Log", Encode(text), Encode(level.ToString().ToLowerInvariant()));
    }

    /// <summary>
    /// Sent whatever the log level.
    /// </summary>
    public void Error(string text) => Send("Error", Encode(text));

    /// <summary>
    /// The invariant culture keeps the minus sign of a signal strength the same on each system.
    /// </summary>
    private static string Encode(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Base64 contains neither bars nor line breaks, so free text can't split a field or a line.
    /// </summary>
    private static string Encode(string? text) => text == null ? None : Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Joins the fields as they are: a text that may hold a bar has to be encoded by the caller.
    /// </summary>
    private void Send(params ReadOnlySpan<string> fields) => send(string.Join('|', fields));
}
