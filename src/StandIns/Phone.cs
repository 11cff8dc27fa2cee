namespace StandIns;

/// <summary>
/// The phone that the app believes to run on: what is switched on, and what its owner allows. The native plugins look
/// at it together, so that Bluetooth that is off is off for all of them.
/// </summary>
public sealed class Phone
{
    public bool HasBluetooth { get; set; } = true;

    public HashSet<PhoneFeature> SwitchedOn { get; } = [.. Enum.GetValues<PhoneFeature>()];

    public HashSet<PhonePermission> Granted { get; } = [.. Enum.GetValues<PhonePermission>()];

    /// <summary>Whether the owner says yes when the app asks for a permission, or to have something switched on.</summary>
    public bool OwnerAgrees { get; set; } = true;

    internal bool CanUseBluetooth => HasBluetooth && SwitchedOn.Contains(PhoneFeature.Bluetooth);

    /// <summary>A phone tells an app of no device around it unless the app may know where it is.</summary>
    internal bool ShowsDevices => SwitchedOn.Contains(PhoneFeature.Location) && Granted.Contains(PhonePermission.Location);
}
