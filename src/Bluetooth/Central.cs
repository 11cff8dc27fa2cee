/*
 * Turns the app's command lines into calls on the adapter and the known devices, and moves both
 * along. Take splits a line and matches it by name and number of fields; commands for a device go
 * on to the second Take once the device is found. Step is to be called again and again, and does
 * nothing until Initialize has set the filter. Answers and complaints leave through the events.
 */
using System.Globalization;
using System.Text;

namespace Bluetooth;

/// <summary>What every plugin does with its radio: it follows the app's commands, and keeps the app told of adapter and devices.</summary>
public sealed class Central(IRadio radio, EventLines events)
{
    /// <summary>The flags of a packet that isn't dropped for later ones, but may overtake.</summary>
    private const string NonReplaceable = "1";

    private readonly Adapter adapter = new(radio, events);
    private readonly Neighbourhood neighbourhood = new(radio, events);
    private GattFilter? filter;

    public void Step()
    {
        if (filter == null)
            return;

        // Goes first, so that IsScanning below is up to date.
        adapter.Step(filter);
        // Without a working radio no device can be held on to, so they are forgotten before their
        // step.
        if (radio.State != RadioState.On)
            neighbourhood.ForgetAll();
        neighbourhood.Step();
        if (adapter.IsScanning)
            neighbourhood.Listen();
        else
            neighbourhood.StopListening();
    }

    public void Take(string line)
    {
        var command = line.Split('|');
        switch (command)
        {
            // Must stay the first case: the next one catches all other commands while there is no
            // filter.
            case ["Initialize", var services]:
                filter = GattFilter.Parse(services);
                break;
            case var _ when filter == null:
                events.Error($"The plugin must be initialised before {command[0]}.");
                break;
            case ["SetLogLevel", var level]:
                events.LogLevel = (LogLevel)ParseInt(level);
                break;
            case ["SetScanState", var isWanted]:
                adapter.IsScanWanted = isWanted == "T";
                // Acts on the wish at once instead of at the next Step.
                adapter.Step(filter);
                break;
            // Looks up the second field as a device. An unknown one falls through to the default,
            // which only logs, since a device may vanish while its command is on the way.
            case [_, var id, ..] when neighbourhood.Find(id) is { } device:
                Take(command, id, device);
                break;
            default:
                events.Log(LogLevel.Warn, $"{command[0]} is ignored: there is no such command, or no such device any more.");
                break;
        }
    }

    /// <summary>
    /// A malformed number throws, and the exception leaves Take.
    /// </summary>
    private static int ParseInt(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);

    private void Take(string[] command, string id, KnownDevice device)
    {
        switch (command)
        {
            case ["ConnectToDevice", _, var encoded]:
                var options = Encoding.UTF8.GetString(Convert.FromBase64String(encoded));
                events.Log(LogLevel.Debug, $"Connecting with the options '{options}'.");
                // Only this exact entry, with its semicolon, asks for acknowledged writes; other
                // options are merely logged.
                device.Connect(wantsHardAck: options.Contains("sendStrategy=HardAck;", StringComparison.Ordinal), filter!);
                break;
            case ["DisconnectFromDevice", _]:
                device.Disconnect();
                break;
            case ["SendPacket", _, var service, var characteristic, var data, var group, var flags, var packetId]:
                // The packet's id lets a loss be reported by PacketDropped.
                device.Send(new Packet(service, characteristic, Convert.FromBase64String(data), ParseInt(packetId), Group: ParseInt(group), GoesFirst: flags == NonReplaceable));
                break;
            case ["SendPacketNotifyOnDataTransmitted", _, var service, var characteristic, var data, var number, var isSoft]:
                // Sets the wish to true for "F" and to false otherwise, so it overrides the
                // connection's own choice. The sequence number has PacketTransmitted sent after
                // the write.
                device.Send(new Packet(service, characteristic, Convert.FromBase64String(data), SequenceNumber: ParseInt(number), WantsHardAck: isSoft == "F"));
                break;
            case ["GetWriteMTUSize", _, var service, var characteristic]:
                // Without an open connection there is no answer.
                if (device.OpenConnection is { } open)
                    events.WriteMtuSize(id, service, characteristic, open.LargestWrite);
                break;
            case ["RequestMtuSize", _, var size]:
                device.OpenConnection?.Negotiate(ParseInt(size));
                break;
            case ["SetNoAckParameters", _, var packets, var milliseconds]:
                // The pacer counts in seconds: 100 milliseconds become 0.1. The decimal divisor
                // avoids a whole-number division, which would give 0.
                device.OpenConnection?.Pace(ParseInt(packets), ParseInt(milliseconds) / 1000.0);
                break;
            default:
                // The count includes the device's id.
                events.Error($"There is no command {command[0]} with {command.Length - 1} parameters.");
                break;
        }
    }
}
