/*
 * Holds what is known of one object on the bus: its path, its interface and its properties. Daemon
 * fills the instances and marks them as gone; Discovery and GattConnection ask through Is, Text
 * and Texts, which give false, null or an empty array for an absent property.
 */
using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>An adapter, device, service or characteristic of the daemon, with its properties as they were last told.</summary>
internal sealed class BusObject(string path, string kind)
{
    public const string Adapter = "org.bluez.Adapter1";
    public const string Device = "org.bluez.Device1";
    public const string Service = "org.bluez.GattService1";
    public const string Characteristic = "org.bluez.GattCharacteristic1";

    public string Path => path;

    /// <summary>The name of its interface.</summary>
    public string Kind => kind;

    public Dictionary<string, VariantValue> Properties { get; } = [];

    public bool IsGone { get; set; }

    public static bool IsKind(string face) => face is Adapter or Device or Service or Characteristic;

    /// <summary>
    /// The added slash keeps ".../hci10/dev" from counting as below ".../hci1".
    /// </summary>
    public bool LiesBelow(BusObject other) => Path.StartsWith(other.Path + "/", StringComparison.Ordinal);

    /// <summary>
    /// A gone object answers false, while Text and Texts still give its last values.
    /// </summary>
    public bool Is(string name) => !IsGone && Properties.TryGetValue(name, out var value) && value.GetBool();

    public string? Text(string name) => Properties.TryGetValue(name, out var value) ? value.GetString() : null;

    public string[] Texts(string name) => Properties.TryGetValue(name, out var value) ? value.GetArray<string>() : [];
}
