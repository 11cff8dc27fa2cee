/*
 * Answers the app's messages about single properties and reports changes to those it has
 * subscribed to. Answer reads the property, then the operation, and passes on to Set, Reset or
 * Tell or changes the subscriptions. Advance, called again and again, compares the hub's state
 * with the snapshot in told. Set and Reset only change the state, so the app hears of a new name
 * through the next Advance, if it has subscribed.
 */
using StandIns.Hubs.Messages;

namespace StandIns.Hubs;

/// <summary>Tells the app what the hub is and how it does, and lets it change a few things.</summary>
internal sealed class HubProperties(SimulatedHub hub, MessageWriter writer)
{
    private const int LongestName = 14;

    private readonly HashSet<HubProperty> subscribed = [];
    /// <summary>
    /// Starts with the state at creation, so only what changes later is reported.
    /// </summary>
    private (string Name, bool Button, int Signal, int Battery) told = Read(hub.State);

    public void Answer(ref MessageReader message)
    {
        var property = (HubProperty)message.Byte();
        switch ((PropertyOperation)message.Byte())
        {
            case PropertyOperation.Set:
                Set(property, ref message);
                break;
            case PropertyOperation.Subscribe:
                // Doesn't send the present value; the app has to request it.
                subscribed.Add(property);
                break;
            case PropertyOperation.Unsubscribe:
                subscribed.Remove(property);
                break;
            case PropertyOperation.Reset:
                Reset(property);
                break;
            case PropertyOperation.Request:
                Tell(property);
                break;
            default:
                throw new BadMessageException();
        }
    }

    public void Advance()
    {
        var before = told;
        // The snapshot moves on whether or not anyone has subscribed, so a later subscription
        // doesn't bring up old changes.
        told = Read(hub.State);
        if (told == before)
            return;
        TellChange(HubProperty.Name, told.Name != before.Name);
        TellChange(HubProperty.Button, told.Button != before.Button);
        TellChange(HubProperty.SignalStrength, told.Signal != before.Signal);
        TellChange(HubProperty.Battery, told.Battery != before.Battery);
    }

    /// <summary>
    /// Only these four are watched. Another property can be subscribed to but is told only on
    /// request, until it is added here and gets its TellChange in Advance.
    /// </summary>
    private static (string Name, bool Button, int Signal, int Battery) Read(HubState state) =>
        (state.Name, state.IsButtonPressed, state.SignalStrength, state.Battery);

    private void TellChange(HubProperty property, bool hasChanged)
    {
        if (hasChanged && subscribed.Contains(property))
            Tell(property);
    }

    private void Tell(HubProperty property)
    {
        var update = writer.Begin(MessageType.Property).Byte((int)property).Byte((int)PropertyOperation.Update);
        // Each arm adds its value to the update, and the result is dropped because only those
        // calls matter. A property without an arm throws before Send. For the addresses the hub's
        // Id must be pairs of hex digits with colons between them: "0A:1B" becomes the bytes 0x0A
        // and 0x1B.
        _ = property switch
        {
            HubProperty.Name => update.Text(hub.State.Name),
            HubProperty.Button => update.Byte(hub.State.IsButtonPressed ? 1 : 0),
            HubProperty.Firmware => update.Revision(hub.State.Firmware),
            HubProperty.Hardware => update.Revision(new Version(0, 1, 0, 0)),
            HubProperty.SignalStrength => update.Byte(hub.State.SignalStrength),
            HubProperty.Battery => update.Byte(hub.State.Battery),
            HubProperty.Manufacturer => update.Text("Kivo"),
            HubProperty.RadioFirmware => update.Text("1.0.0"),
            HubProperty.ProtocolVersion => update.UInt16(0x0300),
            HubProperty.SystemType => update.Byte(hub.Model.SystemType),
            HubProperty.NetworkId => update.Byte(hub.State.NetworkId),
            HubProperty.PrimaryAddress or HubProperty.SecondaryAddress => update.Bytes(Convert.FromHexString(hub.Id.Replace(":", ""))),
            HubProperty.BatteryType or HubProperty.NetworkFamily or HubProperty.ChargingStatus or HubProperty.ChargeVoltagePresent => update.Byte(0),
            HubProperty.SpeakerVolume => update.Byte(hub.State.SpeakerVolume),
            _ => throw new BadMessageException(),
        };
        update.Send();
    }

    private void Set(HubProperty property, ref MessageReader value)
    {
        switch (property)
        {
            // Counts bytes, not letters, so a name with accents may hold fewer than 14. An empty
            // or longer one falls through to the default and throws, and the old name stays.
            case HubProperty.Name when value.Rest.Length is > 0 and <= LongestName:
                hub.State.Name = value.Text();
                break;
            case HubProperty.NetworkId:
                hub.State.NetworkId = value.Byte();
                break;
            case HubProperty.SpeakerVolume:
                hub.State.SpeakerVolume = value.Byte();
                break;
            default:
                throw new BadMessageException();
        }
    }

    private void Reset(HubProperty property)
    {
        // Only the name and the network id can be put back; any other property throws and leaves
        // the state as it is.
        switch (property)
        {
            case HubProperty.Name:
                hub.State.Name = hub.FactoryName;
                break;
            case HubProperty.NetworkId:
                hub.State.NetworkId = 0;
                break;
            default:
                throw new BadMessageException();
        }
    }
}
