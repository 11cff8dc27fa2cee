namespace Pivra.Ble;

/// <summary>The firmware download service of the hubs whose radio chip updates itself. Compare without regard to case.</summary>
internal static class OverTheAirUuids
{
    public const string SERVICE = "F000FFC0-0451-4000-B000-000000000000";
    public const string IMAGE_NOTIFY = "F000FFC1-0451-4000-B000-000000000000";
    public const string IMAGE_BLOCK_REQUEST = "F000FFC2-0451-4000-B000-000000000000";
    public const string COUNT = "F000FFC3-0451-4000-B000-000000000000";
    public const string STATUS = "F000FFC4-0451-4000-B000-000000000000";
    public const string CONTROL = "F000FFC5-0451-4000-B000-000000000000";
}
