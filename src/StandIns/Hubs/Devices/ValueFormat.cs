namespace StandIns.Hubs.Devices;

/// <summary>Signed numbers of one, two and four bytes.</summary>
internal enum ValueFormat
{
    Bits8,
    Bits16,
    Bits32,
}
