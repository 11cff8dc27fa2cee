/*
 * Splits a line at its vertical bars and converts single fields on request. CheckFieldCount
 * belongs before the reads, since a missing field would otherwise fail as an index out of range. A
 * malformed number, Base64 text or enumerator throws, while a bad GUID is logged and read as null.
 */
using System.Collections.Frozen;
using System.Globalization;
using System.Text;
using Kivo.Logger;

namespace Pivra.Ble.Events;

/// <summary>One line of the plugin: the event's type and its fields, counted from 1.</summary>
internal readonly struct MessageToEngine(string line)
{
    /// <summary>
    /// Marks a missing value. Bytes and String return null for it, but an empty array or text for
    /// an empty field.
    /// </summary>
    private const string None = "%";

    private static readonly ILog Logger = LogManager.GetLogger<MessageToEngine>();

    /// <summary>
    /// The type takes index 0, so field numbers are indexes: in X|a|b, Token(1) is a.
    /// </summary>
    private readonly string[] parts = line.Split('|');

    public string Type => parts[0];

    public void CheckFieldCount(int expected)
    {
        // The type counts as a part, so two fields make three parts, and the message shows that
        // larger number.
        if (parts.Length != expected + 1)
            throw new ArgumentException($"Message has the wrong number of arguments: {Type}/{parts.Length}");
    }

    public string Token(int field) => parts[field];

    public string Uuid(int field) => parts[field].ToLowerInvariant();

    public int Int(int field) => int.Parse(parts[field], NumberStyles.Integer, CultureInfo.InvariantCulture);

    public byte[]? Bytes(int field) => parts[field] == None ? null : Convert.FromBase64String(parts[field]);

    /// <summary>
    /// Text comes as Base64 of UTF-8, so it can hold a vertical bar: YXxi gives a|b.
    /// </summary>
    public string? String(int field) => Bytes(field) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>A device may advertise nonsense here, so that doesn't fail the line.</summary>
    public Guid? OptionalGuid(int field)
    {
        if (parts[field] is None or "")
            return null;

        try
        {
            return Guid.Parse(parts[field]);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Logger.Warn($"Not a valid GUID: '{parts[field]}'", error);
            return null;
        }
    }

    /// <summary>Reads the exact name or the number.</summary>
    public T Enumerator<T>(int field)
        where T : struct, Enum =>
        Enumerators<T>.ByText.TryGetValue(parts[field], out var value)
            ? value
            : throw new ArgumentException($"'{parts[field]}' is no {typeof(T).Name}");

    /// <summary>
    /// Built once for each enum type. Both Connected and 2 lead to DeviceConnectionState.Connected,
    /// but connected in lower case doesn't.
    /// </summary>
    private static class Enumerators<T>
        where T : struct, Enum
    {
        public static readonly FrozenDictionary<string, T> ByText = Enum.GetValues<T>()
            .SelectMany(value => new[] { (Text: value.ToString(), Value: value), (Text: value.ToString("D"), Value: value) })
            .ToFrozenDictionary(entry => entry.Text, entry => entry.Value);
    }
}
