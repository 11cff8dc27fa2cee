namespace Programming;

/// <summary>
/// Takes apart the one number by which a block names a port of a hub: the port in its last two digits, before them the
/// hub's address. A negative port makes the whole number negative: port −1 of hub 1 is −101.
/// </summary>
internal static class KivoDeviceAddressAndPortValueConverter
{
    public const int addressEncodeOffset = 100;

    public static int GetPortValue(int value) => value % addressEncodeOffset;

    public static int GetAddressValue(int value) => Math.Abs(value / addressEncodeOffset);

    public static (int Address, int Port) GetDeviceAddressAndPort(int value) => (GetAddressValue(value), GetPortValue(value));
}
